#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Every sound effect that the game asks for. Content calls them by these names.
enum class SFXType {
    None,
    Coin,
    Gem,
    Key,
    Reward,
    Pixie,
    Popup,
    Level_Up,
    Quest,
    Quest_Complete,
    Unlock,
    Tap,
    Discovery,
    Merge,
    Merge5,
    UI_Tap,
    SpinWheelTick,
    SpinWheelReward,
    Event,
    FoodCollect,
    PopupIn,
    FillBar,
    ObjectPick,
    ObjectSnap,
    Harvest,
    Sweep,
    MainSource,
    Mine,
    BuildingConstruction,
    ItemPick,
    BuildingConstructionDone,
    PiggyBankOpenSound,
    // What a thing sounds like that is tapped
    Wood,
    Stone,
    Water,
    Glass,
    House,
    Chest,
    Castle,
    Dragon,
    Voice,
    // A thing can't lie where it was dropped
    Refused
};

}  // namespace com::brenk::merge_game

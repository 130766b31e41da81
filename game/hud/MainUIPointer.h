#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What a guide's arrow can point at around the island.
enum class MainUIPointer {
    Market,
    Energy,
    Boat,
    RecipeOrder,
    BuilderButton,
    SettingButton,
    DailyTask,
    Discovery,
    MetaAnimalChestButton,
    TravelView
};

}  // namespace com::brenk::merge_game

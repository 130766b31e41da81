/*
 * Names what a quest can ask for: QuestManager turns deeds into these values, and the log passes
 * them in a report to the kinds of quest.
 */
#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What quests ask for.
enum class QuestType {
    Item = 0,
    Character = 1,
    Chest = 2,
    FoodOrder = 3,
    Tutorial = 4,
    TutorialCloud = 5,
    TutorialSuperMerge = 6,
    CommonQuestCollectIngredient = 7,
    CommonQuestCompleteOrder = 8,
    CommonQuestCreateCrystal = 9,
    CommonQuestCreateInstantBuilder = 10,
    CommonQuestHealTheLand = 11,
    // A sack reports this one too, but not `Chest`.
    CommonQuestOpenChest = 12,
    CommonQuestUseBuilder = 13,
    CommonQuestUseMine = 14,
    CommonQuestMergeKeys = 15,
    TimerItemQuest = 16,
    LoginQuest = 17,
    EventTradingExchangeTypeQuest = 18,
    CommonQuestDigResource = 19
};

}  // namespace com::brenk::merge_game

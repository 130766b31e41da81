#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How much of an active quest is left to do.
struct QuestSaveDataConfig {
    int questId = 0;
    int count = 0;
    FIELDS(questId, count)
};

// What is saved of the quests.
struct QuestDataConfig {
    std::vector<QuestSaveDataConfig> questData;
    std::vector<int> completedQuestItemIds;
    int commonQuestIndex = 0;
    int completeQuestCount = 0;
    FIELDS(questData, completedQuestItemIds, commonQuestIndex, completeQuestCount)
};

}  // namespace com::brenk::merge_game

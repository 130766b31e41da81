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
    std::vector<QuestSaveDataConfig> questData;  // one for each active quest, in the order in which they came
    std::vector<int> completedQuestItemIds;      // chains that are never asked for again
    std::vector<int> finishedQuestIds;           // all that have ever come true
    std::vector<int> untoldQuestIds;             // quests whose last story wasn't heard to its end
    int commonQuestIndex = 0;                    // of the common quest that came last
    int completeQuestCount = 0;                  // counts in live events only

    QuestSaveDataConfig* Find(int questId);
    void AddNewData(int questId, int count) { questData.push_back({questId, count}); }
    void RemoveQuestData(int questId);
    void AddToCompleteQuest(int itemId);
    bool IsItemsQuestCompleted(int itemId) const;

    FIELDS(questData, completedQuestItemIds, finishedQuestIds, untoldQuestIds, commonQuestIndex, completeQuestCount)
};

}  // namespace com::brenk::merge_game

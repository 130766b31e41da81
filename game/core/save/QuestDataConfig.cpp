/*
 * Searches and edits the quest lists in memory by id; nothing here writes them to the store.
 */
#include "game/core/save/QuestDataConfig.h"

namespace com::brenk::merge_game {

// Null means that the quest has no entry. The pointer leads into the vector, so adding or removing
// quests can invalidate it.
QuestSaveDataConfig* QuestDataConfig::Find(int questId) {
    const auto found = std::ranges::find(questData, questId, &QuestSaveDataConfig::questId);
    return found == questData.end() ? nullptr : &*found;
}

void QuestDataConfig::RemoveQuestData(int questId) {
    std::erase_if(questData, [=](auto& saved) { return saved.questId == questId; });
}

void QuestDataConfig::AddToCompleteQuest(int itemId) {
    if (!IsItemsQuestCompleted(itemId)) completedQuestItemIds.push_back(itemId);
}

bool QuestDataConfig::IsItemsQuestCompleted(int itemId) const { return Contains(completedQuestItemIds, itemId); }

}  // namespace com::brenk::merge_game

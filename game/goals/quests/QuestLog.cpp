#include "game/goals/quests/QuestLog.h"

namespace com::brenk::merge_game {

// Saved quests that this game doesn't know stay in the record.
void QuestLog::MapQuest() {
    currentQuestConfig.clear();
    for (const QuestSaveDataConfig& saved : questDataConfig.questData) {
        if (const Quest quest = Find(saved.questId)) AddOnce(currentQuestConfig, quest);
    }
}

Quest QuestLog::Find(int questId) const {
    const auto found = std::ranges::find_if(allQuests, [=](auto& quest) { return quest->questID == questId; });
    return found == allQuests.end() ? nullptr : *found;
}

std::vector<Quest> QuestLog::FindQuestAll(QuestType questType) const {
    std::vector<Quest> found;
    std::ranges::copy_if(currentQuestConfig, std::back_inserter(found),
                         [=](auto& quest) { return quest->questType == questType; });
    return found;
}

// --- They come and go ---

bool QuestLog::AddNewQuest(const Quest& quest) {
    const bool isTaken = quest && std::ranges::any_of(quests, [&](auto& kind) {
                             return kind->IsMine(*quest) && kind->IsValid(*quest, *this);
                         });
    return isTaken && AddToQuest(quest);
}

bool QuestLog::AddToQuest(const Quest& quest) {
    if (!quest || Contains(currentQuestConfig, quest)) return false;
    questDataConfig.AddNewData(quest->questID, quest->targetCount);
    currentQuestConfig.push_back(quest);
    return true;
}

void QuestLog::RemoveFromQuest(const QuestConfig& quest) {
    std::erase_if(currentQuestConfig, [&](auto& one) { return one.get() == &quest; });
    questDataConfig.RemoveQuestData(quest.questID);
}

Quest QuestLog::AddNextQuest(const QuestConfig& finished) {
    const Quest next = Find(finished.nextQuest);
    if (AddToQuest(next)) return next;
    return Contains(commonQuest, finished.nextQuest) ? AddCommonQuest() : nullptr;
}

// The next common quest that isn't under way. Several can be, as some quests begin another row of them.
Quest QuestLog::AddCommonQuest() {
    int& index = questDataConfig.commonQuestIndex;
    for (size_t tried = 0; tried < commonQuest.size(); ++tried) {
        index = std::max(0, index + 1) % int(commonQuest.size());
        const Quest next = Find(commonQuest[size_t(index)]);
        if (AddToQuest(next)) return next;
    }
    return nullptr;
}

Quest QuestLog::RelatedQuest(int itemId) const {
    const bool isAsked = std::ranges::any_of(currentQuestConfig, [=](auto& quest) { return quest->itemID == itemId; });
    return isAsked || questDataConfig.IsItemsQuestCompleted(itemId) ? nullptr : Find(dynamicQuest.Get(itemId, 0));
}

// --- Something happened ---

QuestLog::Outcome QuestLog::UpdateQuest(const QuestReport& report) {
    Outcome outcome;
    for (const Quest& quest : std::vector(currentQuestConfig)) {
        QuestSaveDataConfig* saved = questDataConfig.Find(quest->questID);
        const auto kind = std::ranges::find_if(quests, [&](auto& one) { return one->IsMine(*quest); });
        if (!saved || kind == quests.end()) continue;
        if ((*kind)->Counts(*quest, report)) {
            outcome.isCounted = true;
            saved->count -= report.count;
            quest->onQuestUpdate();
        }
        if ((*kind)->IsCompleteQuest(*quest, saved->count, report)) outcome.finished.push_back(quest);
    }
    for (const Quest& quest : outcome.finished) RemoveFromQuest(*quest);
    return outcome;
}

}  // namespace com::brenk::merge_game

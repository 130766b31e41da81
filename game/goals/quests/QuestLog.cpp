#include "game/goals/quests/QuestLog.h"

namespace com::brenk::merge_game {

// Saved quests that this game doesn't know stay in the record.
void QuestLog::MapQuest() {
    currentQuestConfig.clear();
    for (const QuestSaveDataConfig& saved : questDataConfig.questData) {
        if (const Quest quest = Find(saved.questId)) AddOnce(currentQuestConfig, quest);
    }
    for (const Quest& quest : currentQuestConfig) quest->SettleReward();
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
    quest->SettleReward();
    questDataConfig.AddNewData(quest->questID, quest->targetCount);
    currentQuestConfig.push_back(quest);
    return true;
}

void QuestLog::RemoveFromQuest(const QuestConfig& quest) {
    std::erase_if(currentQuestConfig, [&](auto& one) { return one.get() == &quest; });
    questDataConfig.RemoveQuestData(quest.questID);
}

// Several quests may lead to the same row: it begins with the first of them that is finished.
Quest QuestLog::AddNextQuest(const QuestConfig& finished) {
    const Quest next = Find(finished.nextQuest);
    if (!IsRowUnderWay(next) && AddToQuest(next)) return next;
    return Contains(commonQuest, finished.nextQuest) ? AddCommonQuest(finished) : nullptr;
}

bool QuestLog::IsRowUnderWay(const Quest& first) const {
    std::vector<Quest> row;
    for (Quest quest = first; quest && AddOnce(row, quest); quest = Find(quest->nextQuest))
        if (Contains(currentQuestConfig, quest)) return true;
    return false;
}

// The next common quest that isn't under way. Several can be, as some quests begin another row of them. Where the log
// `avoidsRepeats`, one whose chain is asked for or was made just now only comes if there is no other.
Quest QuestLog::AddCommonQuest(const QuestConfig& finished) {
    const auto isFresh = [&](const QuestConfig& quest) {
        return quest.itemID == -1 || (quest.itemID != finished.itemID && !IsAskedFor(quest.itemID));
    };
    int& index = questDataConfig.commonQuestIndex;
    for (const bool isChoosy : {avoidsRepeats, false})
        for (size_t tried = 0; tried < commonQuest.size(); ++tried) {
            index = std::max(0, index + 1) % int(commonQuest.size());
            const Quest next = Find(commonQuest[size_t(index)]);
            if (next && (!isChoosy || isFresh(*next)) && AddToQuest(next)) return next;
        }
    return nullptr;
}

bool QuestLog::IsAskedFor(int itemId) const {
    return std::ranges::any_of(currentQuestConfig, [=](auto& quest) { return quest->itemID == itemId; });
}

Quest QuestLog::RelatedQuest(int itemId) const {
    if (IsAskedFor(itemId) || questDataConfig.IsItemsQuestCompleted(itemId)) return nullptr;
    return Find(dynamicQuest.Get(itemId, 0));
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

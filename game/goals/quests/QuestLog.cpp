#include "game/goals/quests/QuestLog.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

// Saved quests that this game doesn't know stay in the record. One that asks for less than it did has no more left.
void QuestLog::MapQuest() {
    currentQuestConfig.clear();
    for (QuestSaveDataConfig& saved : questDataConfig.questData) {
        const Quest quest = Find(saved.questId);
        if (!quest) continue;
        saved.count = std::min(saved.count, quest->targetCount);
        AddOnce(currentQuestConfig, quest);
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

// A decoration that is complete can't be made again.
bool QuestLog::AddToQuest(const Quest& quest) {
    if (!quest || Contains(currentQuestConfig, quest)) return false;
    if (Ask(&DecorationManager::IsComplete, quest->itemID)) return false;
    quest->SettleReward();
    questDataConfig.AddNewData(quest->questID, quest->targetCount);
    currentQuestConfig.push_back(quest);
    return true;
}

void QuestLog::RemoveFromQuest(const QuestConfig& quest) {
    std::erase_if(currentQuestConfig, [&](auto& one) { return one.get() == &quest; });
    questDataConfig.RemoveQuestData(quest.questID);
}

// An older game on another device drops the list, but keeps the book.
bool QuestLog::WasFinished(const Quest& quest) const {
    const auto isInBook = [](int id, int level) { return Ask(&DiscoveryManager::IsItemDiscovered, id, level); };
    return Contains(questDataConfig.finishedQuestIds, quest->questID) ||
           (quest->found && isInBook(quest->found->itemID, quest->found->level)) ||
           (quest->countsEarlier && isInBook(quest->itemID, quest->itemLevel));
}

std::vector<Quest> QuestLog::RowFrom(int questId) const {
    std::vector<Quest> row;
    while (const Quest quest = Contains(commonQuest, questId) ? nullptr : Find(questId)) {
        if (!AddOnce(row, quest)) break;
        questId = quest->nextQuest;
    }
    return row;
}

bool QuestLog::IsUnderWay(const std::vector<Quest>& row) const {
    return std::ranges::any_of(row, [this](auto& quest) { return Contains(currentQuestConfig, quest); });
}

// A row that leads to a common quest goes on with the next of them. Several quests may lead to the same row: it begins
// with the first of them that is finished, and comes once. A row whose last quest leads back into it goes round and
// round. A building that stands already isn't asked for.
Quest QuestLog::AddNextQuest(const QuestConfig& finished) {
    if (Contains(commonQuest, finished.nextQuest)) return AddCommonQuest(finished);
    const Quest next = Find(finished.nextQuest);
    if (!next) return nullptr;
    const auto leadsThere = [&](auto& quest) { return quest->nextQuest == finished.nextQuest; };
    const auto row = RowFrom(finished.nextQuest);
    const bool goesRound = std::ranges::any_of(row, [&](auto& quest) { return quest.get() == &finished; });
    const bool wasBegun = !goesRound && std::ranges::any_of(row, [this](auto& quest) { return WasFinished(quest); });
    if (std::ranges::count_if(allQuests, leadsThere) > 1 && (wasBegun || IsUnderWay(row))) return nullptr;
    return (next->IsForBuilding() ? AddNewQuest(next) : AddToQuest(next)) ? next : nullptr;
}

// The next common quest that isn't under way. Several can be, as some quests begin another row of them. Where the log
// `avoidsRepeats`, one that isn't fresh only comes if there is no other.
Quest QuestLog::AddCommonQuest(const QuestConfig& finished) {
    const bool wasChapter = std::ranges::any_of(chapters, [&](auto& one) { return one.second == finished.questID; });
    if (const Quest chapter = wasChapter ? nullptr : NextChapter(); AddToQuest(chapter)) return chapter;
    int& index = questDataConfig.commonQuestIndex;
    for (const bool isChoosy : {avoidsRepeats, false})
        for (size_t tried = 0; tried < commonQuest.size(); ++tried) {
            index = std::max(0, index + 1) % int(commonQuest.size());
            const Quest next = Find(commonQuest[size_t(index)]);
            if (next && (!isChoosy || IsFresh(*next, finished)) && AddToQuest(next)) return next;
        }
    return nullptr;
}

bool QuestLog::IsFresh(const QuestConfig& quest, const QuestConfig& finished) const {
    const bool isForHero = quest.itemID == ItemIDConstant::Character;
    if (isForHero && !Ask(&DiscoveryManager::IsItemDiscovered, quest.itemID, quest.itemLevel)) return false;
    return !quest.IsLike(finished) &&
           std::ranges::none_of(currentQuestConfig, [&](auto& other) { return quest.IsLike(*other); });
}

Quest QuestLog::RelatedQuest(int itemId) const {
    const Quest related = Find(dynamicQuest.Get(itemId, 0));
    if (!related || questDataConfig.IsItemsQuestCompleted(itemId)) return nullptr;
    const auto isLike = [&](auto& other) { return related->IsLike(*other); };
    return std::ranges::any_of(currentQuestConfig, isLike) ? nullptr : related;
}

// Until the first wish of a story has come true, no other story begins; the rest of its row goes on beside the next
// one. A row that broke off goes on after the last wish of it that came true: those before it may be forgotten.
Quest QuestLog::NextChapter() const {
    for (const auto& [level, questId] : chapters) {
        if (DataManager::Level().Value() < level || IsUnderWay({Find(questId)})) return nullptr;
        const auto row = RowFrom(questId);
        size_t done = row.size();
        while (done > 0 && !WasFinished(row[done - 1])) --done;
        if (done < row.size() && !IsUnderWay(row)) return row[done];
    }
    return nullptr;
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
    for (const Quest& quest : outcome.finished) {
        RemoveFromQuest(*quest);
        AddOnce(questDataConfig.finishedQuestIds, quest->questID);
    }
    // Rows go on first: else a common quest could take what comes next in one of them, and there would be one less.
    std::ranges::stable_partition(outcome.finished,
                                  [this](auto& quest) { return !Contains(commonQuest, quest->questID); });
    return outcome;
}

}  // namespace com::brenk::merge_game

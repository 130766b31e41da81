#pragma once

#include "game/core/save/QuestDataConfig.h"
#include "game/goals/quests/QuestConfig.h"

namespace com::brenk::merge_game {

using Quest = std::shared_ptr<QuestConfig>;
class QuestLog;

// What happened: something was done so often, with an item; -1: without one.
struct QuestReport {
    QuestType questType = QuestType::Item;
    int count = 1;
    int itemId = -1;
    int itemLevel = -1;
};

// A kind of quest: which it takes on, what counts for them, and when they are done.
class BaseQuest {
public:
    virtual ~BaseQuest() = default;
    virtual bool IsMine(const QuestConfig& quest) const = 0;
    virtual bool IsValid(const QuestConfig&, const QuestLog&) const { return true; }  // whether it may begin now
    virtual bool Counts(const QuestConfig&, const QuestReport&) const { return false; }
    virtual bool IsCompleteQuest(const QuestConfig& quest, int left, const QuestReport& report) const = 0;
    FIELDS()
};

// All quests of an island or a live event, which of them the player is on, and how far. Whoever owns the log tells it
// what happens, and hears what comes of it.
class QuestLog {
public:
    std::vector<std::shared_ptr<BaseQuest>> quests;  // the kinds
    std::vector<Quest> allQuests;
    std::vector<int> commonQuest;       // come round and round
    bool avoidsRepeats = false;         // a common quest waits while its like is under way, or was just finished
    OrderedMap<int, int> dynamicQuest;  // chain → the quest that comes with its first pieces

    // Stories: level of the player, counted from 0 → the quest that comes once from then on, in place of a common one.
    // Its row follows.
    OrderedMap<int, int> chapters;

    std::vector<Quest> currentQuestConfig;  // the active ones, in the order in which they came
    QuestDataConfig questDataConfig;

    void MapQuest();  // after the record was read
    Quest Find(int questId) const;
    std::vector<Quest> FindQuestAll(QuestType questType) const;

    bool AddNewQuest(const Quest& quest);  // if its kind lets it begin; whether it has
    bool AddToQuest(const Quest& quest);   // whether it wasn't there yet
    void RemoveFromQuest(const QuestConfig& quest);
    Quest AddNextQuest(const QuestConfig& finished);    // the quest that follows, or the next common one; may be none
    Quest AddCommonQuest(const QuestConfig& finished);  // the next common one; may be none

    // `UpdateQuest` counts a report for the quests that it concerns, and ends those that are done.
    struct Outcome {
        bool isCounted = false;
        std::vector<Quest> finished;
    };
    Outcome UpdateQuest(const QuestReport& report);

    // The quest that comes with the first pieces of a chain, unless its like is under way; may be none.
    Quest RelatedQuest(int itemId) const;

    FIELDS(quests, allQuests, commonQuest, avoidsRepeats, dynamicQuest, chapters)

private:
    std::vector<Quest> RowFrom(int questId) const;  // one after the other, until common ones follow
    bool IsUnderWay(const std::vector<Quest>& row) const;
    bool WasFinished(const Quest& quest) const;
    Quest NextChapter() const;  // the next quest of the stories that is due; may be none

    // Whether a quest is unlike the last one and those under way, and not about a hero who hasn't come yet.
    bool IsFresh(const QuestConfig& quest, const QuestConfig& finished) const;
};

}  // namespace com::brenk::merge_game

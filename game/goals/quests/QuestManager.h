#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Manager.h"
#include "game/goals/quests/QuestLog.h"

namespace com::brenk::merge_game {

class BaseCell;

// The quests: hears what the player does, celebrates and pays what is finished, and has the next one. Each board
// has its own.
class QuestManager : public Manager<QuestManager> {
public:
    void AddNewQuest(const Quest& quest);  // if its kind lets it begin
    const std::vector<Quest>& CurrentQuestConfig() const { return log.currentQuestConfig; }
    // Null for a quest that isn't active.
    const QuestSaveDataConfig* GetQuestData(int questId) { return log.questDataConfig.Find(questId); }
    static std::string ProgressOf(const QuestConfig& quest);  // "2/3"; one that isn't active any more is done
    Quest FindQuest(int questId) const { return log.Find(questId); }

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<QuestManager>, quests, firstQuest)

protected:
    // Whether something of this level is the first piece that brings the quest of its chain.
    virtual bool Brings(const QuestConfig& related, int level) const;
    virtual void OnFinished(const std::vector<Quest>& finished);  // by one deed; they are paid

    QuestLog log;

private:
    static constexpr int kLastStoryQuest = 10;  // when it is finished, the common ones begin
    static constexpr int kLoginQuest = 11;

    void OnItemAdd(int itemId, int level, BaseCell* cell);
    void OnItemRemove(int itemId, int level, BaseCell* cell);
    void OnItemUpgrade(int itemId, int level, const std::vector<Ref<BaseCell>>& cells);
    void OnItemMade(int itemId, int level, int cells);
    void OnDeed(const Deed& deed);
    void UpdateQuest(QuestType type, int count, int itemId, int itemLevel);
    Routine OfferSignIn();
    void OnLogin();
    void OnLessonsOver();
    void ValideQuestData();
    void Finish(const Quest& quest);
    void TellStory(const Quest& quest);
    void Announce(const Quest& quest);
    Routine AnnounceAll();
    QuestDataConfig SavedQuests() const;
    void SaveQuestData();

    std::shared_ptr<QuestLog> quests;    // their content
    int firstQuest = 0;                  // of who has none yet; 0: the tutorial brings it
    std::vector<Quest> newQuestConfigs;  // not announced yet
    RoutineRun announcing, offering;
    DeedEar deeds;
};

}  // namespace com::brenk::merge_game

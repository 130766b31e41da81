#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/goals/quests/QuestLog.h"
#include "game/services/login/LoginManager.h"

namespace com::brenk::merge_game {

namespace {

// Asks for a new thing of some level, or a better one, even if the player made one before. A building is only asked for
// until it was built, and no other will do.
class ItemQuest : public BaseQuest {
public:
    bool IsMine(const QuestConfig& quest) const override { return quest.questType == QuestType::Item; }
    bool IsValid(const QuestConfig& quest, const QuestLog& log) const override {
        if (quest.IsForBuilding()) return !Ask(&DiscoveryManager::IsItemDiscovered, quest.itemID, quest.itemLevel);
        for (const Quest& other : log.FindQuestAll(QuestType::Item))
            if (other->itemID == quest.itemID) return other->itemLevel < quest.itemLevel;
        return true;
    }
    bool IsCompleteQuest(const QuestConfig& quest, int, const QuestReport& report) const override {
        if (quest.countsEarlier && Ask(&DiscoveryManager::IsItemDiscovered, quest.itemID, quest.itemLevel)) return true;
        if (quest.itemID == ItemIDConstant::None || quest.itemID != report.itemId) return false;  // None: misspelt
        if (!quest.IsForBuilding()) return quest.itemLevel <= report.itemLevel && report.questType == QuestType::Item;
        return quest.itemLevel == report.itemLevel && report.questType == QuestType::TimerItemQuest;  // it is built
    }
    FIELDS_OF(BaseQuest)
};
REGISTER_KIND(ItemQuest, BaseQuest)

// Asks for a hero.
class CharacterQuest : public BaseQuest {
public:
    bool IsMine(const QuestConfig& quest) const override { return quest.questType == QuestType::Character; }
    bool IsValid(const QuestConfig& quest, const QuestLog& log) const override {
        if (Ask(&DiscoveryManager::IsItemDiscovered, ItemIDConstant::Character, quest.itemLevel)) return false;
        for (const Quest& other : log.FindQuestAll(QuestType::Character))
            if (other->itemID == quest.itemID) return other->itemLevel != quest.itemLevel;
        return true;
    }
    // A hero who came before the quest did counts as well.
    bool IsCompleteQuest(const QuestConfig& quest, int, const QuestReport& report) const override {
        return (quest.itemID == report.itemId && quest.itemLevel == report.itemLevel) ||
               Ask(&DiscoveryManager::IsItemDiscovered, ItemIDConstant::Character, quest.itemLevel);
    }
    FIELDS_OF(BaseQuest)
};
REGISTER_KIND(CharacterQuest, BaseQuest)

bool IsCounted(const QuestConfig& quest) {
    return quest.questType != QuestType::Item && quest.questType != QuestType::Character &&
           quest.questType != QuestType::LoginQuest;
}

// Asks for something to be done so often, whatever with.
class CountQuest : public BaseQuest {
public:
    bool IsMine(const QuestConfig& quest) const override { return IsCounted(quest) && quest.countCheck; }
    bool Counts(const QuestConfig& quest, const QuestReport& report) const override {
        return quest.questType == report.questType;
    }
    bool IsCompleteQuest(const QuestConfig&, int left, const QuestReport&) const override { return left <= 0; }
    FIELDS_OF(BaseQuest)
};
REGISTER_KIND(CountQuest, BaseQuest)

// A `CountQuest` for what is done with one item, of one level or of any.
class SpecificTypeCountQuest : public CountQuest {
public:
    bool IsMine(const QuestConfig& quest) const override { return IsCounted(quest) && !quest.countCheck; }
    bool Counts(const QuestConfig& quest, const QuestReport& report) const override {
        return CountQuest::Counts(quest, report) && quest.itemID == report.itemId &&
               (quest.itemLevel == -1 || quest.itemLevel == report.itemLevel);
    }
    FIELDS_OF(CountQuest)
};
REGISTER_KIND(SpecificTypeCountQuest, BaseQuest)

// A `SpecificTypeCountQuest` on a live event's isle, one for each `questType`: there `QuestType::Item` is counted, too.
class ActiveEventSpecificTypeCountQuest : public SpecificTypeCountQuest {
public:
    QuestType questType = QuestType::Item;

    bool IsMine(const QuestConfig& quest) const override { return quest.questType == questType; }
    bool Counts(const QuestConfig& quest, const QuestReport& report) const override {
        return !quest.countCheck && SpecificTypeCountQuest::Counts(quest, report);
    }
    FIELDS_OF(SpecificTypeCountQuest, questType)
};
REGISTER_KIND(ActiveEventSpecificTypeCountQuest, BaseQuest)

// Asks the player to sign in, once: he may sign out again.
class LoginQuest : public BaseQuest {
public:
    LoginType loginType = LoginType::Google;

    bool IsMine(const QuestConfig& quest) const override { return quest.questType == QuestType::LoginQuest; }
    bool IsValid(const QuestConfig& quest, const QuestLog& log) const override {
        return !IsLoggedIn() && !log.questDataConfig.IsItemsQuestCompleted(quest.itemID);
    }
    bool IsCompleteQuest(const QuestConfig&, int, const QuestReport&) const override { return IsLoggedIn(); }
    FIELDS_OF(BaseQuest, loginType)

private:
    bool IsLoggedIn() const { return Ask(&LoginManager::IsLoggedIn, loginType); }
};
REGISTER_KIND(LoginQuest, BaseQuest)

}  // namespace
}  // namespace com::brenk::merge_game

#include "game/goals/quests/QuestManager.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestViews.h"
#include "game/goals/story/DialogueView.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/login/LoginManager.h"

namespace com::brenk::merge_game {

REGISTER(QuestManager)

namespace {
constexpr float kSecondsToSeeIt = 2.2f;  // what the player has done, and what that gives

bool IsOnIsland() { return &Realm::Here() == DataManager::Instance.Get(); }
std::string OwnKey() { return Realm::Here().SaveKey() + "_QuestData"; }

// The types of quests that ask for a deed; empty: none does.
std::vector<QuestType> NamesOf(const Deed& deed) {
    switch (deed.what) {
        case Doing::Merge:
            if (deed.count < 5) return {};
            return {QuestType::TutorialSuperMerge};
        case Doing::Make:
            if (deed.itemId == ItemIDConstant::Key) return {QuestType::CommonQuestMergeKeys};
            if (deed.itemId == ItemIDConstant::Crystal) return {QuestType::CommonQuestCreateCrystal};
            if (deed.itemId == ItemIDConstant::InstantWorker) return {QuestType::CommonQuestCreateInstantBuilder};
            return {};
        case Doing::OpenLand:
            return {QuestType::TutorialCloud};
        case Doing::TickleLand:
            return {QuestType::CommonQuestHealTheLand};
        case Doing::SendWorker:
            return {QuestType::CommonQuestUseBuilder};
        case Doing::Build:
        case Doing::GetBuilding:
            return {QuestType::TimerItemQuest};
        case Doing::OpenChest:
            return {QuestType::CommonQuestOpenChest, QuestType::Chest};
        case Doing::OpenSack:
            return {QuestType::CommonQuestOpenChest};
        case Doing::Dig:
            return {QuestType::CommonQuestDigResource};
        case Doing::DigMine:
        case Doing::FeedDragon:
            return {QuestType::CommonQuestUseMine};
        case Doing::PickFood:
            return {QuestType::CommonQuestCollectIngredient};
        case Doing::Cook:
            return {QuestType::CommonQuestCompleteOrder};
        case Doing::Trade:
            return {QuestType::Item};
        default:
            return {};
    }
}

}  // namespace

// --- From one start of the game to the next ---

void QuestManager::OnCreated() {
    Manager::OnCreated();
    if (quests) log = *quests;
    log.questDataConfig = SavedQuests();
    log.MapQuest();
    ValideQuestData();
    const bool isTaught = IsOnIsland() ? IsPast(Lesson::Harvest, 2) : !isInLesson();  // lessons bring a quest
    if (isTaught && log.currentQuestConfig.empty() && log.AddToQuest(FindQuest(firstQuest))) SaveQuestData();
    deeds.Listen({this, &QuestManager::OnDeed});
}

void QuestManager::OnStarted() {
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, [this](int) { OnLessonsOver(); }});
    AreaManager::Instance->RegisterOnItemAdd({this, &QuestManager::OnItemAdd});
    AreaManager::Instance->RegisterOnItemRemove({this, &QuestManager::OnItemRemove});
    ItemUpgradeManager::Instance->RegisterOnItemUpgrade({this, &QuestManager::OnItemUpgrade});
    Tell(&LoginManager::RegisterOnLogin, {this, &QuestManager::OnLogin});
    Tell(&TutorialManager::RegisteronTutorialOver, {this, &QuestManager::OnLessonsOver});
    for (int questId : log.questDataConfig.untoldQuestIds)
        if (const Quest quest = FindQuest(questId)) Tell(&Greetings::Add, {this, [=, this] { TellStory(quest); }});
    if (Ask(&LoginManager::IsLoggedIn, LoginType::Google))
        OnLogin();
    else
        OnLessonsOver();
}

void QuestManager::OnLogin() { UpdateQuest(QuestType::LoginQuest, 1, -1, 0); }
void QuestManager::OnLessonsOver() { offering.StartOnce(OfferSignIn()); }

// Each board has quests of its own. Those of the island lie where the cloud's copy takes them from.
QuestDataConfig QuestManager::SavedQuests() const {
    if (IsOnIsland()) return DataManager::Instance->GetLocalSaveQuestData().value_or(QuestDataConfig());
    QuestDataConfig saved;
    FromText(PlayerPrefbsHelper::GetString(OwnKey(), ""), saved);
    return saved;
}

void QuestManager::SaveQuestData() {
    if (IsOnIsland()) return DataManager::Instance->SaveQuestDataToLocalData(log.questDataConfig);
    PlayerPrefbsHelper::SetString(OwnKey(), ToText(log.questDataConfig));
}

// Leaves out quests that can't be done any more: the decoration that they ask for is complete. They stay in the record,
// as content that lacks a part of a decoration for a while makes it look complete.
void QuestManager::ValideQuestData() {
    std::erase_if(log.currentQuestConfig,
                  [](auto& quest) { return Ask(&DecorationManager::IsComplete, quest->itemID); });
}

std::string QuestManager::ProgressOf(const QuestConfig& quest) {
    const QuestSaveDataConfig* saved = Ask(&QuestManager::GetQuestData, quest.questID);
    const int left = saved ? saved->count : 0;
    return Text(std::max(quest.targetCount - left, 0), "/", quest.targetCount);
}

// --- What the player does ---

void QuestManager::OnDeed(const Deed& deed) {
    for (QuestType type : NamesOf(deed)) UpdateQuest(type, 1, deed.itemId, deed.level);
}

void QuestManager::OnItemAdd(int itemId, int level, BaseCell*) { OnItemMade(itemId, level, 1); }

void QuestManager::OnItemRemove(int itemId, int level, BaseCell*) {
    UpdateQuest(QuestType::Tutorial, 1, itemId, level);
}

void QuestManager::OnItemUpgrade(int itemId, int level, const std::vector<Ref<BaseCell>>& cells) {
    OnItemMade(itemId, level, int(cells.size()));
}

// The first pieces of some chains bring a quest for what can be made of them, once a lesson has told of wishes. A
// quest that the same piece fulfils isn't announced, only celebrated.
void QuestManager::OnItemMade(int itemId, int level, int cells) {
    const Quest related = IsPast(Lesson::FirstLand, 4) ? log.RelatedQuest(itemId) : nullptr;
    const bool isNew = related && Brings(*related, level) && log.AddNewQuest(related);
    UpdateQuest(QuestType::Item, 1, itemId, level);
    UpdateQuest(QuestType::Tutorial, cells, itemId, level);
    if (!isNew || !GetQuestData(related->questID)) return;
    GameplayUIManager::LetSee(kSecondsToSeeIt);
    Announce(related);
}

bool QuestManager::Brings(const QuestConfig& related, int level) const {
    return related.itemLevel == level + 1 || related.itemLevel == level;
}

// A new level is celebrated first, also one that comes while the board loads.
Routine QuestManager::OfferSignIn() {
    co_await Seconds(1);
    if (isInLesson() || Ask(&LoginManager::IsLoggedIn, LoginType::Google)) co_return;
    if (Ask(&LoginManager::IsSignInOffered) && DataManager::Level().Value() >= Ask(&LoginManager::SignInLevel))
        AddNewQuest(FindQuest(kLoginQuest));
}

void QuestManager::UpdateQuest(QuestType type, int count, int itemId, int itemLevel) {
    const auto [isCounted, finished] = log.UpdateQuest({type, count, itemId, itemLevel});
    if (!isCounted && finished.empty()) return;
    for (const Quest& quest : finished) Finish(quest);
    if (!finished.empty()) OnFinished(finished);
    for (const Quest& quest : finished) {
        const bool isCommon = Contains(log.commonQuest, quest->questID);
        if (quest->questID == kLastStoryQuest || isCommon) Announce(log.AddCommonQuest(*quest));
        if (!isCommon) Announce(log.AddNextQuest(*quest));
        if (quest->addTypeToCompleteQuests) log.questDataConfig.AddToCompleteQuest(quest->itemID);
    }
    SaveQuestData();
}

void QuestManager::Finish(const Quest& quest) {
    GameplayUIManager::LetSee(kSecondsToSeeIt);
    ShowFinished(quest);
    TellStory(quest);
    quest->reward.GiveReward();
    if (!quest->presents.empty()) Tell(&RewardBubbleHelper::AddNewBubble, quest->presents);
    if (const auto& found = quest->found) Tell(&DiscoveryManager::AddToDiscovery, found->itemID, found->level, nullptr);
}

// What people say about a quest that has come, or is done. Where the game ends before they have, they say it next time.
void QuestManager::TellStory(const Quest& quest) {
    const bool isUnderWay = GetQuestData(quest->questID);
    const auto& story = isUnderWay ? quest->newQuestDialogueConfigMaper : quest->completeQuestDialogueConfigMaper;
    auto* view = GameplayUIManager::Find<DialogueView>();
    if (!story || !view) return;
    AddOnce(log.questDataConfig.untoldQuestIds, quest->questID);
    SaveQuestData();
    const auto onHeard = [=, this] {
        std::erase(log.questDataConfig.untoldQuestIds, quest->questID);
        SaveQuestData();
    };
    view->Show(story, {this, onHeard});
}

void QuestManager::OnFinished(const std::vector<Quest>& finished) {
    for (const Quest& quest : finished) Tell(&AnalyticsEventManager::LogEvent_QuestCompletedData, quest->TitleTerm());
}

// --- New ones ---

void QuestManager::AddNewQuest(const Quest& quest) {
    if (log.AddNewQuest(quest)) Announce(quest);
}

void QuestManager::Announce(const Quest& quest) {
    if (!quest) return;
    SaveQuestData();
    newQuestConfigs.push_back(quest);
    announcing.StartOnce(AnnounceAll());
}

// New quests come together, a moment after the windows are there.
Routine QuestManager::AnnounceAll() {
    if (!GameplayUIManager::Instance) {
        co_await Until([] { return bool(GameplayUIManager::Instance); });
        co_await Seconds(1);
    }
    for (const Quest& quest : std::exchange(newQuestConfigs, {})) {
        Tell(&QuestColumn::AddNewQuest, quest);
        if (auto* view = GameplayUIManager::Find<NewQuestView>()) view->Show(quest);
        TellStory(quest);
    }
}

}  // namespace com::brenk::merge_game

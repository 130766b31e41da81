#include "game/goals/quests/QuestManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/discovery/DiscoveryManager.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestViews.h"
#include "game/goals/story/StoryManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/login/LoginManager.h"

namespace com::brenk::merge_game {

REGISTER(QuestManager)

namespace {
constexpr float kSecondsToSeeIt = 2.2f;  // what the player has done, and what that gives
constexpr float kSecondsToMerge = 0.8f;  // until what a merge gives is on its way
}  // namespace

// --- From one start of the game to the next ---

void QuestManager::OnCreated() {
    Manager::OnCreated();
    if (quests) log = *quests;
    log.questDataConfig = DataManager::Instance->GetLocalSaveQuestData().value_or(QuestDataConfig());
    ValideQuestData();
    log.MapQuest();
    const bool isNobodyAsking = log.currentQuestConfig.empty() && TutorialManager::IsPast(2, 0);  // which brings a wish
    if (isNobodyAsking && log.AddToQuest(FindQuest(firstQuest))) SaveQuestData();
}

void QuestManager::OnStarted() {
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &QuestManager::AddQuestLoginQuest});
    AreaManager::Instance->RegisterOnItemAdd({this, &QuestManager::OnItemAdd});
    ItemUpgradeManager::Instance->RegisterOnItemUpgrade({this, &QuestManager::OnItemUpgrade});
    if (Ask(&LoginManager::IsLoggedIn, LoginType::Google))
        UpdateQuest(QuestType::LoginQuest, 1, -1, 0);
    else
        AddQuestLoginQuest(DataManager::Level().Value());
}

void QuestManager::SaveQuestData() {
    DataManager::Instance->SaveQuestDataToLocalData(log.questDataConfig);
    Tell(&PlayfabManager::SaveData, "Quest", ToText(log.questDataConfig));
}

// Who is beyond what a saved quest asks for can't do it any more, as these chains are made but once.
void QuestManager::ValideQuestData() {
    std::vector<int> outdated;
    for (const QuestSaveDataConfig& saved : log.questDataConfig.questData) {
        const Quest quest = log.Find(saved.questId);
        if (!quest) continue;
        const int id = quest->itemID, next = quest->itemLevel + 1;
        const bool isMadeOnce = Ask(&CastleAndMineHelper::IsCastleItem, id) ||
                                Ask(&CharacterManager::IsCharacterItem, id) ||
                                Ask(&DecorationManager::IsDecorationItem, id);
        if (isMadeOnce && next <= ResourceManager::Instance->GetItemMaxLevel(id) &&
            Ask(&DiscoveryManager::IsItemDiscovered, id, next))
            outdated.push_back(quest->questID);
    }
    for (int questId : outdated) {
        Log(Text("<color=red> RemoveQuest: ", questId, "</color>"));
        log.questDataConfig.RemoveQuestData(questId);
    }
}

const QuestSaveDataConfig* QuestManager::GetQuestData(int questId) const {
    return const_cast<QuestLog&>(log).questDataConfig.Find(questId);
}

std::string QuestManager::ProgressOf(const QuestConfig& quest) {
    const QuestSaveDataConfig* saved = Ask(&QuestManager::GetQuestData, quest.questID);
    const int left = saved ? saved->count : 0;
    return Text(quest.targetCount - left, "/", quest.targetCount);
}

// --- What the player does ---

void QuestManager::OnItemAdd(int itemId, int level, BaseCell*) { OnItemMade(itemId, level); }

void QuestManager::OnItemUpgrade(int itemId, int level, const std::vector<Ref<BaseCell>>&) {
    OnItemMade(itemId, level);
}

// The first pieces of some chains bring a quest for what can be made of them.
void QuestManager::OnItemMade(int itemId, int level) {
    const Quest related = log.RelatedQuest(itemId);
    const bool isNear = related && (related->itemLevel == level + 1 || related->itemLevel == level);
    if (isNear && log.AddNewQuest(related)) {
        GameplayUIManager::LetSee(kSecondsToMerge);
        Announce(related);
    }
    UpdateQuest(QuestType::Item, 1, itemId, level);
}

void QuestManager::AddQuestLoginQuest(int level) {
    if (Ask(&LoginManager::IsSignInOffered, level)) AddNewQuest(FindQuest(kLoginQuest));
}

void QuestManager::UpdateQuest(QuestType type, int count, int itemId, int itemLevel) {
    const std::vector<Quest> finished = log.UpdateQuest({type, count, itemId, itemLevel});
    for (const Quest& quest : finished) Finish(quest);
    for (const Quest& quest : finished) {
        const bool isCommon = Contains(log.commonQuest, quest->questID);
        if (quest->questID == kLastStoryQuest || isCommon) Announce(log.AddCommonQuest());
        if (!isCommon) AddToQuest(FindQuest(quest->nextQuest));
        if (quest->addTypeToCompleteQuests) log.questDataConfig.AddToCompleteQuest(itemId);
    }
    SaveQuestData();
}

void QuestManager::Finish(const Quest& quest) {
    Tell(&AnalyticsEventManager::LogEvent_QuestCompletedData, quest->TitleTerm());
    GameplayUIManager::LetSee(kSecondsToSeeIt);
    ShowFinished(quest);
    quest->reward.GiveReward();
}

// --- New ones ---

void QuestManager::AddNewQuest(const Quest& quest) {
    if (log.AddNewQuest(quest)) Announce(quest);
}

void QuestManager::AddToQuest(const Quest& quest) {
    if (log.AddToQuest(quest)) Announce(quest);
}

void QuestManager::Announce(const Quest& quest) {
    if (!quest) return;
    SaveQuestData();
    newQuestConfigs.push_back(quest);
    announcing.StartOnce(AnnounceAll());
}

// They come together, a moment after the windows are there.
Routine QuestManager::AnnounceAll() {
    if (!GameplayUIManager::Instance) {
        co_await Until([] { return bool(GameplayUIManager::Instance); });
        co_await Seconds(1);
    }
    for (const Quest& quest : std::exchange(newQuestConfigs, {})) {
        Tell(&QuestColumn::AddNewQuest, quest);
        if (auto* view = GameplayUIManager::Find<NewQuestView>()) view->Show(quest);
        Tell(&StoryManager::StartStory, quest->newQuestDialogueConfigMaper);
    }
}

}  // namespace com::brenk::merge_game

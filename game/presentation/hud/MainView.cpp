#include "game/presentation/hud/MainView.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PassiveEventRecords.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/events/timed/boosters/BoosterEventShopManager.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"
#include "game/events/timed/train/TreasureTrainButton.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/daily/DailyTaskManager.h"
#include "game/goals/discovery/DiscoveryManager.h"
#include "game/goals/orders/OrderView.h"
#include "game/goals/quests/QuestConfig.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/quests/QuestUIItem.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialObjectActivator.h"
#include "game/services/login/LoginView.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/ads/AdManager.h"
#include "game/shop/inventory/InventoryManager.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/offers/IAPOfferManager.h"
#include "game/shop/offers/PermanentOfferView.h"
#include "game/shop/piggybank/PiggyBankButton.h"

namespace com::brenk::merge_game {

REGISTER(MainView)

namespace {

void ShowIfThere(const Ref<GameObject>& object, bool isShown) {
    if (object) object->SetActive(isShown);
}

void SetRedDot(const Ref<ExclamationMarkAnimationView>& badge, bool isShown) {
    if (badge) badge->ShowRedNotificationIcon(isShown);
}

void SetGreenTick(const Ref<ExclamationMarkAnimationView>& badge, bool isShown) {
    if (badge) badge->ShowRightNotificationIcon(isShown);
}

bool DoesTaskRewardWait() {
    const auto* tasks = DailyTaskManager::Instance.Get();
    return tasks && !tasks->IsFinishTaskRewardClaim();
}

}  // namespace

void MainView::OnStarted() {
    addItemButtons->SetActive(DataManager::Instance->DevelopmentBuild);
    if (const auto* tutorials = TutorialManager::Instance.Get())
        SetTutorialButton(tutorials->tutorialServerData.tutorialId, tutorials->tutorialServerData.tutorialStep);
    SetQuest();
    Tell(&DiscoveryManager::RegisterOnUnClaimedItemValueChange, {this, &MainView::SetDiscoveryNotification});
    SetDiscoveryNotification(0, 0);
    Tell(&TutorialManager::RegisterOnTutorialStepStart, {this, &MainView::SetTutorialButton});
    Tell(&TutorialManager::RegisterOnTutorialStepComplete, {this, &MainView::SetRestoreButton});
    Tell(&AreaManager::RegisterAreaUnlockEvent, {this, &MainView::OnAreaUnlock});
    SetRestoreButton();
}

// --- Quests ---

void MainView::SetQuest() {
    if (const auto* quests = QuestManager::Instance.Get())
        for (const auto& questConfig : quests->CurrentQuestConfig())
            if (!IsListed(questConfig)) MakeQuestItem(questConfig);
    SetQuestBackGround();
}

void MainView::AddNewQuest(const std::shared_ptr<QuestConfig>& questConfig) {
    if (!questConfig) return LogError("questConfig is null");
    if (IsListed(questConfig)) return;
    QuestUIItem& item = MakeQuestItem(questConfig);
    item.object.SetLocalScale(vec3(0));
    ScaleTo(&item, 1, 0.45f).With(Ease::OutCubic);
    SetQuestBackGround();
    questScrollRect->SetPosition({0, 1});
}

QuestUIItem& MainView::MakeQuestItem(const std::shared_ptr<QuestConfig>& questConfig) {
    auto& item = *questItemPrefab.Copy(&questUIItemParent->object).Get<QuestUIItem>();
    item.SetDetail(questConfig);
    item.object.SetAsFirstSibling();
    questUiItems.push_back(item);
    return item;
}

bool MainView::IsListed(const std::shared_ptr<QuestConfig>& questConfig) const {
    return std::ranges::any_of(questUiItems, [&](auto& item) { return item->questConfig == questConfig; });
}

void MainView::RemoveQuest(const QuestConfig& questConfig) {
    while (QuestUIItem* item = GetQuestUiItem(questConfig)) {
        std::erase(questUiItems, item);
        item->object.SetActive(false);
        item->object.Destroy();
    }
}

QuestUIItem* MainView::GetQuestUiItem(const QuestConfig& questConfig) const {
    for (const Ref<QuestUIItem>& item : questUiItems)
        if (item->questConfig->questID == questConfig.questID) return item.Get();
    return nullptr;
}

std::shared_ptr<QuestConfig> MainView::GetLastQuestItem() const {
    return questUiItems.empty() ? nullptr : questUiItems.back()->questConfig;
}

void MainView::SetQuestBackGround() {
    const bool isAnyThere = !questUiItems.empty();
    questBackground->SetActive(isAnyThere);
    questScrollRect->movement = isAnyThere ? ScrollMovement::Elastic : ScrollMovement::Clamped;
}

// --- Buttons ---

void MainView::OnDailyTaskButtonClick() {
    GameplayUIManager::Instance->OpenView("DailyTaskView");
    SetDailyTaskButtonUI(false, false);
    Tell(&DailyTaskManager::SetArrowConfig, true);
}

void MainView::OnDiscoveryButtonClick() {
    GameplayUIManager::Instance->OpenView("DiscoveryView");
    Tell(&DiscoveryManager::SetArrowConfig, true);
}

void MainView::OnOrderButton() {
    if (auto* view = GameplayUIManager::Find<OrderView>()) view->Show(nullptr);
}

void MainView::OnInventoryButton() { GameplayUIManager::Instance->OpenView("InventoryView"); }

void MainView::OnMarketButtonClick() {
    if (auto* view = GameplayUIManager::Find<MarketView>()) view->Show(MarketTabType::Ingredients);
}

void MainView::OnBoosterAddButtonClick() {
    if (auto* view = GameplayUIManager::Find<MarketView>()) view->Show(MarketTabType::BoosterShop);
}

void MainView::OnPermanentOfferButtonClick() {
    if (auto* view = GameplayUIManager::Find<PermanentOfferView>()) view->ShowSlot(0);
}

void MainView::OnPiggyBankButtonClick() { GameplayUIManager::Instance->OpenView("PiggyBankView"); }
void MainView::OnTravelButtonClick() { GameplayUIManager::Instance->OpenView("TravelView"); }

void MainView::OnRestoreButtonClick() {
    auto* view = GameplayUIManager::Find<LoginView>();
    if (!view) return;
    view->Show();
    view->isRestoreProgress = true;
    view->SetGoogleButton();
}

void MainView::OnRemoveButton() { GameplayUIManager::Instance->ShowView<RemoveUsePopUp>(); }
void MainView::OnDeveloperViewClick() { GameplayUIManager::Instance->OpenView("DeveloperView"); }

void MainView::ShowInterstitialAd() {
    const auto logTime = [](const char* when) {
        Log(Text("<color=blue>", when, ToText(TimeManager::Now()), "</color>"));
    };
    logTime("AdbeforeTime ");
    Tell(&AdManager::ShowInterstitialAd, {this, [logTime] { logTime("AdafterTime "); }});
}

// --- Badges ---

void MainView::SetDailyTaskButtonUI(bool isGreenIconActive, bool isRedIconActive) {
    SetRedDot(dailyTaskExclamationMarkAnimationView, isRedIconActive);
    SetGreenTick(dailyTaskExclamationMarkAnimationView, isGreenIconActive || DoesTaskRewardWait());
}

void MainView::SetDiscoveryNotification(int, int) {
    SetRedDot(inventoryMarkAnimationView, Ask(&InventoryManager::IsAnyDragonRemainClaim));
    SetRedDot(discoveryExclamationMarkAnimationView, CanShowNotificationOnDiscovery());
}

// Dragons are fetched from the inventory.
bool MainView::CanShowNotificationOnDiscovery() const {
    const auto* book = DiscoveryManager::Instance.Get();
    if (!book) return false;
    const size_t dragons = book->unClaimedItem.Has(ItemIDConstant::DragonItem);
    return book->unClaimedItem.size() > dragons;
}

void MainView::SetMarketNotification(bool isActive) { SetRedDot(marketExclamationMarkAnimationView, isActive); }

// What is ready to be fetched goes before what is ready to be cooked.
void MainView::SetOrderNotification() {
    bool isRewardWaiting = false;
    bool isDishPossible = false;
    if (const auto* heroes = CharacterManager::Instance.Get())
        for (auto& [level, character] : heroes->characters) {
            if (!character) continue;
            isRewardWaiting = isRewardWaiting || character->HasPendingReward();
            isDishPossible = isDishPossible || character->CanCook();
        }
    SetGreenTick(orderExclamationMarkAnimationView, isRewardWaiting);
    SetRedDot(orderExclamationMarkAnimationView, isDishPossible && !isRewardWaiting);
}

void MainView::SetTravelNotification(bool isActive) { SetRedDot(travelMarkAnimationView, isActive); }

// --- Events ---

void MainView::AddActiveEventButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress) {
    activeEventButtons.Add(activeEventButton, *buttonPerent, progress->eventId).SetButton(progress);
}

void MainView::SetNotificationOnActiveEventButton(const std::string& eventId, bool canShow) {
    if (auto* button = activeEventButtons.Find(eventId)) button->SetNotifyIcon(canShow);
}

GameObject* MainView::GetEventButtonTrasform(const std::string& eventID) const {
    const auto* button = activeEventButtons.Find(eventID);
    return button ? button->starImage.Get() : nullptr;
}

void MainView::AddPasiveEventButton(const std::shared_ptr<EventRewardProgressData>& progress) {
    pasiveEventButtons.Add(pasiveEventButton, *buttonPerent, progress->eventId).SetButton(progress);
}

void MainView::SetNotificationOnPasiveEventButton(int eventId, bool canShow) {
    if (auto* button = pasiveEventButtons.Find(eventId)) button->SetNotifyIcon(canShow);
}

void MainView::SetPassiveEventButton(int eventID) {
    if (auto* button = pasiveEventButtons.Find(eventID)) button->AddPointToButton();
}

GameObject* MainView::GetEventButtonTrasform(int eventID) const {
    const auto* button = pasiveEventButtons.Find(eventID);
    return button ? button->starImage.Get() : nullptr;
}

void MainView::AddLeaderBoardButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress) {
    leaderBoardButtons.Add(leaderboardButton, *buttonPerent, progress->eventId).SetButton(progress);
}

void MainView::SetNotificationOnLeaderBoardButton(int eventId, bool canShow, bool isShowRedNotification) {
    if (auto* button = leaderBoardButtons.Find(eventId)) button->SetNotifyIcon(canShow, isShowRedNotification);
}

void MainView::SetRankNumberLeaderBoardButton(int eventId, int rankNumber, bool isUnlockLeaderboard) {
    if (auto* button = leaderBoardButtons.Find(eventId)) button->SetRankNumber(rankNumber, isUnlockLeaderboard);
}

GameObject* MainView::GetLeaderBoardButtonTrasform(int eventID) const {
    const auto* button = leaderBoardButtons.Find(eventID);
    return button ? button->starImage.Get() : nullptr;
}

void MainView::AddSeasonalEventButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress) {
    seasonalEventButtons.Add(seasonalEventButton, *buttonPerent, progress->eventId).SetButton(progress);
}

void MainView::SetNotificationOnSeasonalEventButton(const std::string& eventId, bool canShow) {
    if (auto* button = seasonalEventButtons.Find(eventId)) button->SetNotifyIcon(canShow);
}

void MainView::AddBoosterEventButton(int boosterEventType) {
    boosterEventButtons.Add(boosterEventButton, *boosterEventButtonParent, boosterEventType)
        .SetButton(boosterEventType);
    SetBoosterEventAddButton(true);
}

void MainView::SetBoosterEventAddButton(bool isActive) {
    if (!Ask(&BoosterEventShopManager::IsEventPurchaseable)) return;
    ShowIfThere(boosterEventAddButton, isActive);
    if (isActive && boosterEventAddButton) boosterEventAddButton->SetAsLastSibling();
}

void MainView::SetTreasureTrainButton(bool isActive) {
    treasureTrainButton->SetButton();
    treasureTrainButton->object.SetActive(isActive);
}

// --- Offers ---

void MainView::AddOfferButton(int offerID, const Template& look) {
    if (!look) return;
    if (!IAPButtons.Find(offerID)) IAPButtons.Add(look, *OfferButtunPerent, offerID);
    RefreshFixedOffers();
}

void MainView::RemoveOfferButton(int offerId) {
    IAPButtons.Remove(offerId);
    RefreshFixedOffers();
}

void MainView::RefreshFixedOffers() {
    const auto* offers = IAPOfferManager::Instance.Get();
    SetDecoyOfferButton();
    SetPermanentOfferButton(!offers || !offers->isActiveStarterOffer || offers->IsStarterOfferEnd());
}

void MainView::SetDecoyOfferButton() {
    const auto* offers = IAPOfferManager::Instance.Get();
    const auto goesWithEvent = [offers](auto& button) { return offers->IsPassiveEventOfferId(button->offerID); };
    ShowIfThere(decoyOfferButton,
                offers && offers->IsDecoyOfferEnable() && std::ranges::none_of(IAPButtons.All(), goesWithEvent));
}

void MainView::SetPermanentOfferButton(bool isActive) {
    ShowIfThere(permanentOfferButton, isActive && Ask(&IAPOfferManager::IsActivePermanentOffer));
}

void MainView::SetPiggyBankButton(bool isActive) {
    if (piggyBankButton) piggyBankButton->object.SetActive(isActive);
}

// --- Guidance ---

void MainView::SetTutorialButton(int tutorialId, int tutorialStep) {
    for (const Ref<TutorialObjectActivator>& activator : objectActivators)
        if (activator) activator->OnTutorialStepChange(tutorialId, tutorialStep);
}

// Who begins anew may have played before; later on there is progress that a restored one would replace.
void MainView::SetRestoreButton(int, int) {
    ShowIfThere(restoreButton,
                FirebaseRemoteConfig::IsFeatureEnable("RestoreProgressEnable") && !TutorialManager::IsPast(0, 13));
}

}  // namespace com::brenk::merge_game

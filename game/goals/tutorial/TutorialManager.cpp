#include "game/goals/tutorial/TutorialManager.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/info/BaseItemPopup.h"
#include "game/board/info/TutorialPointer.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/daily/DailyTaskView.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/orders/OrderSubView.h"
#include "game/goals/orders/OrderView.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestViews.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "game/goals/tutorial/TutorialView.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/shop/market/MarketSlotView.h"
#include "game/shop/market/MarketView.h"
#include "game/travel/TravelView.h"

namespace com::brenk::merge_game {

REGISTER(TutorialManager)

namespace {

constexpr const char* kWasIslandShown = "IsPlayMetaViewTutorialInMainGame";
constexpr float kCloudTime = 20;  // that the cloud has to forget a player

const bool kKnowsLessons = isInLesson.Is([] { return !TutorialManager::IsOver(); }) && isLessonRunning.Is([] {
    return Ask(&TutorialManager::IsTutorialRunning);
}) && isLessonAhead.Is([](Lesson lesson, int step) { return !TutorialManager::IsPast(int(lesson), step); });

}  // namespace

// --- Where the player stands ---

void TutorialManager::OnCreated() {
    Manager::OnCreated();
    if (Instance != this) return;
    for (TutorialMono* one : object.GetAllBelow<TutorialMono>()) tutorialMonos.push_back(*one);
    tutorialServerData = TutorialServerData::Saved(Place());
    isTutorialPlayed = !HasLessons() || tutorialServerData.isTutorialPlayed;
    if (!isTutorialPlayed && IsExperienced()) MakeTutorialPlayed();
}

bool TutorialManager::HasLessons() const { return DataManager::Instance->StartTutorial; }

bool TutorialManager::IsExperienced() const {
    const XP* experience = Realm::Here().OwnExperience();
    return experience && experience->level->Value() >= levelOfTheExperienced;
}

void TutorialManager::OnStarted() {
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &TutorialManager::OnLevel});

    const bool isAtBeginning = OrderOf(tutorialServerData.tutorialId, tutorialServerData.tutorialStep) == 0;
    if (isAtBeginning) SetCanRestartTuroial(tutorialVersion);
    if (!isTutorialPlayed) {
        if (tutorialServerData.tutorialVersion != tutorialVersion) return RestartWithWipe();
        Log("<color=red>InitAllTutorials</color>");
        InitAllTutorials();
    }
    const bool knowsWay = GetFlag(kWasIslandShown) || metaUnlockLevel == 0;
    if (!knowsWay && DataManager::Level().Value() >= metaUnlockLevel) StartTraveViewMetaTutorial();
}

bool TutorialManager::IsTutorialStepComplete(int tutorialId, int tutorialStepId) const {
    return isTutorialPlayed || OrderOf(tutorialId, tutorialStepId) <
                                   OrderOf(tutorialServerData.tutorialId, tutorialServerData.tutorialStep);
}

// Its last step is remembered until the next lesson begins.
bool TutorialManager::IsDiscoveryTutorialCompelted() const {
    constexpr int kLesson = 4;
    return IsTutorialStepComplete(kLesson, -1) && !IsTutorialMyTutorialRuuning(kLesson);
}

bool TutorialManager::IsTutorialMyTutorialRuuning(int tutorialId) const {
    return currentTutorial && currentTutorial->TutorialId() == tutorialId;
}

bool TutorialManager::IsTutorialMyTutorialStepRuuning(int tutorialId, int stepId) const {
    return IsTutorialMyTutorialRuuning(tutorialId) && currentTutorial->CurrentStep() == stepId;
}

// Land may open, and begin a tutorial, while another one still talks. What the player had open lies in its way.
void TutorialManager::SetCurrentTutorial(TutorialMono* tutorial) {
    if (currentTutorial && tutorial) currentTutorial->BreakOff();
    if (tutorial) BaseItemPopup::HideItemLastView();
    currentTutorial = tutorial;
}

void TutorialManager::SaveTutorialStep(int tutorialID, int step) {
    tutorialServerData.tutorialId = tutorialID;
    tutorialServerData.tutorialStep = step;
    SavePosition();
}

void TutorialManager::SetCanRestartTuroial(int version) {
    tutorialServerData.tutorialVersion = version;
    SavePosition();
}

void TutorialManager::SavePosition() {
    tutorialServerData.Save(Place());
    PlayerPrefbsHelper::SetString(Place() + PlayerDataConstant::TUTORIAL_DATA_KEY, ToText(tutorialServerData));
}

// --- From the first tutorial to the last ---

// Those before the one that is remembered are over. That one goes on first, even if another's time has come.
void TutorialManager::InitAllTutorials() {
    SetCanRestartTuroial(tutorialVersion);
    const merge_game::TutorialServerData saved = tutorialServerData;
    for (auto& one : tutorialMonos)
        if (one->TutorialId() == saved.tutorialId) currentTutorial = one;
    for (auto& one : tutorialMonos)
        if (one->TutorialId() >= saved.tutorialId) one->Init();
    if (const auto left = std::exchange(currentTutorial, nullptr)) left->StartTutorial(saved.tutorialStep);
}

void TutorialManager::NextStep(int tutorialId) {
    const auto isIt = [=](auto& one) { return one->TutorialId() == tutorialId; };
    if (const auto at = std::ranges::find_if(tutorialMonos, isIt); at != tutorialMonos.end()) (*at)->MoveToNextStep();
}

void TutorialManager::OnTutorialStepStart(int tutorialId, int step) {
    onTutorialStepStart.Raise(tutorialId, step);
    TellOfStep(tutorialId, step);
}

void TutorialManager::TellOfStep(int tutorialId, int step) {
    Tell(&AnalyticsEventManager::LogEvent_TutorialStepEvent, tutorialId, step);
}

void TutorialManager::MakeTutorialPlayed() {
    isTutorialPlayed = tutorialServerData.isTutorialPlayed = true;
    for (auto& one : tutorialMonos) one->StopListening();
    SavePosition();
    OnPlayed();
}

void TutorialManager::OnPlayed() {
    CoroutineRunner::instance().Wait(10, {this, &TutorialManager::OnTutorialOver});
    Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Tutorial_Finisher", "Aud_Tutorial_Finisher___");
    Log("finishTutorial");
}

void TutorialManager::RegisteronTutorialOver(Callback callback) {
    if (!isTutorialPlayed) onTutorialOver.Add(std::move(callback));
}

// --- A new version of the tutorial ---

// Who was in the middle of the old one begins the game anew. The cloud forgets the old one as well, if it can be
// reached.
void TutorialManager::RestartWithWipe() {
    if (!PlayfabManager::Instance) return RestartGame();
    InGameLoadingView::Cover("");
    const auto onForgotten = [=, this] {
        wipeTakesTooLong.Cancel();
        RestartGame();
        Tell(&PlayfabManager::ForceSaveLocalDataToServer);
    };
    wipeTakesTooLong = Delay(kCloudTime, {this, [] { InGameLoadingView::Uncover(); }});  // the next start tries again
    Tell(&PlayfabManager::SetNullDataToPlayfab, Callback(this, onForgotten));
}

void TutorialManager::RestartGame() {
    InGameLoadingView::Uncover();
    const bool hasSeenOpening = DataManager::Instance->IsCutScenePlayed();
    PlayerPrefbsHelper::DeleteProgress();
    DataManager::Instance->SetPlayerDataNull();
    tutorialServerData = {};
    SetCanRestartTuroial(tutorialVersion);
    DataManager::Instance->SetCutScenePlayed(hasSeenOpening);
    BaseView::ResetViews();
    SceneManager::Instance->RestartGame();
}

// --- The way to the second island ---

void TutorialManager::OnLevel(int level) {
    if (metaUnlockLevel != 0 && level == metaUnlockLevel) StartTraveViewMetaTutorial();
}

// The map opens by itself, as soon as nobody is busy.
void TutorialManager::StartTraveViewMetaTutorial() {
    const auto show = [] {
        auto* map = GameplayUIManager::Find<TravelView>();
        if (!map) return;
        map->Show();
        map->ShowArrowOnMetaSlot();
        SetFlag(kWasIslandShown, true);
    };
    Tell(&Greetings::Add, {this, show});
}

// --- What steps do beside their own things ---

void TutorialManager::ShowView(const char* name) {
    if (BaseView* view = GameplayUIManager::Instance->FindView(name)) view->Show();
}

void TutorialManager::HideView(const char* name) {
    BaseView* view = GameplayUIManager::Instance->FindView(name);
    if (view && view->IsActive()) view->Hide();
}

void TutorialManager::HighlightDailyTask() {
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->HighlightFirstTask();
}

void TutorialManager::OnQuestButtonClick() {
    const auto quest = Ask(&QuestColumn::GetLastQuestItem);
    if (auto* view = GameplayUIManager::Find<QuestInfoView>(); view && quest) view->Show(quest);
}

void TutorialManager::OnQuestFindButton() {
    if (auto* view = GameplayUIManager::Find<QuestInfoView>()) view->OnFindButton();
}

void TutorialManager::BringIngredients() {
    const Character* cook = Ask(&CharacterManager::GetCurrentCharacter);
    if (!cook || !cook->HasOrder() || cook->IsItemInProgress() || cook->HasPendingReward()) return;
    for (auto& [id, missing] : Ask(&InventoryManager::MissingOf, cook->currentRecipes->ingredients))
        if (missing > 0) InventoryManager::Instance->AddIngrediant(id, missing);
}

void TutorialManager::ShowMarketView() {
    if (auto* market = GameplayUIManager::Find<MarketView>()) market->Show(MarketTabType::Special);
}

void TutorialManager::MakeMarketPresent(int itemId, int level) {
    if (auto* market = GameplayUIManager::Find<MarketView>()) market->MakePresent(itemId, level);
}

// Who has taken the free chest already is led on.
void TutorialManager::SetMarketButton() {
    const auto* market = GameplayUIManager::Find<MarketView>();
    const Ref<MarketSlotView> slot = market ? market->GetSlotFreeChestSlot() : nullptr;
    if (!slot) return currentTutorial->MoveToNextStep();
    AuthoredEvent press;
    press.Add({this, [=, this] { OnMarketButtonClick(*slot); }});
    tutorialButton.Copy(slot->object.Child("claimButton")).Get<TutorialButton>()->SetAction(press);
}

void TutorialManager::OnMarketButtonClick(MarketSlotView& slot) {
    slot.OnBuyButtonClick();
    currentTutorial->MoveToNextStep();
}

static void PressInOrder(void (OrderSubView::*button)()) {
    const auto* view = GameplayUIManager::Find<OrderView>();
    if (auto* order = view ? view->GetView<OrderSubView>() : nullptr) (order->*button)();
}

void TutorialManager::OnOrderCookButton() { PressInOrder(&OrderSubView::OnMakeButton); }
void TutorialManager::OnOrderFreeButton() { PressInOrder(&OrderSubView::OnGemsButton); }
void TutorialManager::OnOrderClaimButton() { PressInOrder(&OrderSubView::OnClaimButton); }

void TutorialManager::ShowPointerOnKeyOrCharacter() { AreaManager::Instance->ShowPointerOnKey(); }

void TutorialManager::ShowAreaRemovePopup(int areaId) { AreaManager::Instance->ShowAreaRemovePopup(areaId); }

void TutorialManager::ShowArrowOnCastle(int id) {
    const CastleBeauty* castle = Ask(&CastleAndMineHelper::GetCastle, id);
    if (castle) castle->Pointer().Show({-1.94f, 0, 2.96f}, 0, "");
}

void TutorialManager::FindItemAndSetCamera(int itemId, int level) {
    const auto cells = AreaManager::Instance->FindItemCell(itemId, level);
    if (!cells.empty()) CameraMovement::Instance->SetCameraPosition(cells.front()->Position());
}

bool TutorialManager::HoldsPlayer() {
    const bool isRunning = Instance && Instance->IsTutorialRunning();
    if (isRunning) Instance->ShowCompleteTutorialToastMessage();
    return isRunning;
}

void TutorialManager::ShowCompleteTutorialToastMessage() {
    ToastMessageView::Tell(ToastMessageConstant::CompleteTutorial);
}

}  // namespace com::brenk::merge_game

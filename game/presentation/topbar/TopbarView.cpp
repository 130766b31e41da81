/*
 * Connects the top bar with the game: events for level, energy, workers and the seasonal pass
 * update its labels and badges, and its buttons open the matching window or an explanation. A new
 * level is paid at once, while its number stays held until ShowNewLevel() finds the windows closed
 * and the experience icons landed. Badges and hints that hide themselves keep their pending delay,
 * which is cancelled before each change.
 */
#include "game/presentation/topbar/TopbarView.h"

#include "game/board/unlock/HowToGetKeysView.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/InfoView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/Extension.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/presentation/effects/CurrencyAnimation.h"
#include "game/presentation/effects/Give.h"
#include "game/presentation/levelup/LevelUpView.h"
#include "game/producers/workers/ExtraBuilderView.h"
#include "game/producers/workers/WorkerHelper.h"
#include "game/services/profile/PlayerProfileView.h"
#include "game/shop/energy/EnergyView.h"
#include "game/shop/gems/GemsShopView.h"
#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

REGISTER(TopbarView)

namespace {

constexpr float kSecondsToFillBar = 2.3f;  // with the stars of a merge, before the new level is celebrated
constexpr float kWorkerBadgeSeconds = 15;
constexpr float kHintSeconds = 5;
// Compared with the stored level, which the counter shows one higher: 6 here is 7 on the bar.
constexpr int kFirstSpinLevel = 6;
constexpr int kFirstCommunityLevel = 6;

// What is said where there is nothing to buy.
void Explain(const char* thing) {
    // Explain("Gems") passes "Gems" and "Gems help"; without an InfoView nothing happens.
    if (auto* view = GameplayUIManager::Find<InfoView>()) view->Show(thing, Text(thing, " help"), true);
}

}  // namespace

void TopbarView::OnStarted() {
    if (!DataManager::Instance) return;
    DataManager::Level().RegisterOnCurrencyEarnedEvent({this, &TopbarView::CheckLevelChange});
    DataManager::Energy().RegisterTimerTick({this, &TopbarView::OnEnergyTimeUpdate});
    DataManager::Energy().RegisterTimerStartOrStop({this, &TopbarView::OnEnergyTimerStart});
    Tell(&WorkerHelper::RegisterOnValueChangeEvent, {this, &TopbarView::SetWorkerValue});
    Tell(&WorkerHelper::RegisterOnExtraWorkerTimerChange, {this, &TopbarView::SetExtraWorkerTimer});
    Tell(&SeasonalEventManager::RegisterOnSeasonalEventPassBuyOrNot, {this, &TopbarView::CheckSeasnoalEventPassBuy});
    // The current state is read once here, so that the bar is right before the first event comes.
    CheckSeasnoalEventPassBuy(Ask(&SeasonalEventManager::IsSeasonalEventRunning),
                              Ask(&SeasonalEventManager::IsGoldenTicketBuy));
    SetExtraWorkerLayout();
    ActiveOrDeactiveRedNotification();
    addXpButton->SetActive(DataManager::Instance->DevelopmentBuild);
}

// --- A new level ---

// Paid at once; the window shows it, and the number waits for the bar. What is paid may make the next level, which is
// celebrated after this one.
void TopbarView::CheckLevelChange(int more, vec3) {
    const int value = DataManager::Level().Value();
    if (auto* view = GameplayUIManager::Find<LevelUpView>()) {
        // `value - more` is the level before the gain: a value of 5 with 1 more holds 4. The hold
        // is set before the window is asked to show, and Release() ends it.
        level->Hold(value - more);
        GameplayUIManager::LetSee(kSecondsToFillBar);
        view->Show(value, {this, &TopbarView::OnLevelUpSeen});
    }
    // Stands outside the window's branch, so the reward is paid even without a LevelUpView. Stored
    // levels count from 0, so a value of 5 looks up the reward of 6, the number that the counter
    // shows.
    if (const auto* reward = Ask(&ResourceManager::GetLevelUpRewards, value + 1)) reward->GiveReward();
}

// Restarting replaces a wait left from an earlier level, so one release serves levels gained in
// quick succession.
void TopbarView::OnLevelUpSeen() { newLevel.Restart(ShowNewLevel()); }

Routine TopbarView::ShowNewLevel() {
    const Ref<CurrencyAnimation> experience = FlightOf(Counted::Experience);
    // The order matters: the windows must be gone, with none queued, before the icons are checked.
    // Without a flight the second wait is over at once.
    co_await Until([] { return !BaseView::IsBlockingViewOpen() && !BaseView::IsViewInQueue(); });
    co_await Until([=] { return !experience || !experience->IsAnimationInProgress(); });
    level->Release();
}

// --- Energy ---

void TopbarView::OnEnergyTimeUpdate(TimeSpan left) {
    // Each tick switches the timer on as well, so it shows even if no start was reported.
    timerObject->SetActive(true);
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
}

void TopbarView::OnEnergyTimerStart(bool isStart, bool) { timerObject->SetActive(isStart); }

void TopbarView::CheckSeasnoalEventPassBuy(bool isEventActive, bool isPassActive) {
    // Both are needed: a bought pass shows no frame once the event is over.
    seasonalEventenergyFrame->SetActive(isEventActive && isPassActive);
}

// --- Workers ---

void TopbarView::SetWorkerValue(int free) { WokerText->text = Text(free, "/", Ask(&WorkerHelper::DefaultWorkerCount)); }

void TopbarView::SetExtraWorkerTimer(TimeSpan left) {
    WorkerTimerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
}

void TopbarView::SetExtraWorkerLayout() {
    // The timer's parent shows only while an extra worker is bought; the free count is refreshed
    // along with it.
    workerTimerParent->SetActive(Ask(&WorkerHelper::IsExtraWorkerBuy));
    SetWorkerValue(Ask(&WorkerHelper::AvailableWorker));
}

void TopbarView::SetExtraWorkerRedIcon(bool isActive) {
    // An older delay would cut a new badge short: shown at 0 and again at 10 seconds, it would
    // vanish at 15 instead of 25.
    hideWorkerBadge.Cancel();
    extraWorkerNotifyIcon->SetActive(isActive);
    if (isActive)
        hideWorkerBadge = Delay(kWorkerBadgeSeconds, {this, [this] { extraWorkerNotifyIcon->SetActive(false); }});
}

// --- Hints ---

void TopbarView::SetEnergyNotifyIcon(bool isActive) {
    energyNotifyIcon->SetActive(isActive && TutorialManager::IsPast(6, 0));
}

void TopbarView::SetSpinAvaliblePopup(bool isShow) {
    hideSpinHint.Cancel();
    // A request to show is dropped while the tutorial or the level isn't far enough, and a hint
    // that is still open is then hidden.
    const bool isSeen = isShow && TutorialManager::IsPast(6, 0) && DataManager::Level().Value() >= kFirstSpinLevel;
    if (isSeen) {
        spinWheelAvailablePopup->Show();
        hideSpinHint = Delay(kHintSeconds, {this, [this] { spinWheelAvailablePopup->Hide(); }});
    } else if (spinWheelAvailablePopup->IsActive()) {
        spinWheelAvailablePopup->Hide();
    }
}

void TopbarView::ActiveOrDeactiveRedNotification() {
    // Below this level the badge is left as it is, not switched off.
    if (DataManager::Level().Value() < kFirstCommunityLevel) return;
    const auto* profile = GameplayUIManager::Find<PlayerProfileView>();
    // Without a profile window there is nothing to point to, so the badge goes off.
    redNotification->SetActive(profile && !profile->IsCommunityViewOpan());
}

void TopbarView::ActiveDailyTaskCompletePopup(bool isActive, const std::string& title) {
    isActive ? DailytaskCompletePopup->Show() : DailytaskCompletePopup->Hide();
    // An empty title keeps the old text, so a call that only hides the popup needn't pass one.
    if (!title.empty()) taskTitleText->text = Text("'", title, "' Task Completed!");
}

// --- Where there is more ---

void TopbarView::OnCoinAddButton() {
    auto* market = GameplayUIManager::Find<MarketView>();
    market ? market->Show(MarketTabType::Coin) : Explain("Coins");
}

void TopbarView::AddGems() {
    auto* shop = GameplayUIManager::Find<GemsShopView>();
    shop ? shop->Show() : Explain("Gems");
}

void TopbarView::OnEnergyAddButton() {
    auto* shop = GameplayUIManager::Find<EnergyView>();
    shop ? shop->Show(0) : Explain("Energy");
    // Runs whether the shop or the explanation came up, and cancels the hint's pending delay too.
    SetSpinAvaliblePopup(false);
}

void TopbarView::OnKeyButtonClick() { GameplayUIManager::Instance->ShowView<HowToGetKeysView>(); }

void TopbarView::OnBuilderButton() {
    // Pressing the button counts as having noticed the badge, whichever answer follows.
    SetExtraWorkerRedIcon(false);
    if (Ask(&WorkerHelper::IsExtraWorkerBuy)) return ToastMessageView::Tell("Already Purchased!");
    auto* offer = GameplayUIManager::Find<ExtraBuilderView>();
    // The offer needs both its window and the unlock; if either is missing, the explanation is
    // given instead.
    offer&& Ask(&WorkerHelper::IsExtraWorkerUnlock) ? offer->Show() : Explain("Gnomes");
}

void TopbarView::OnProfileButton() {
    auto* profile = GameplayUIManager::Find<PlayerProfileView>();
    profile ? profile->Show() : Explain("Stars");
}

void TopbarView::OnMailButton() { GameplayUIManager::Instance->OpenView("MailBoxView"); }

void TopbarView::OnXPAddButton() {
    const int target = DataManager::XP().TergetXp();
    // The step grows with what the level needs: a target of 50 adds 10, 500 adds 100 and 5000 adds
    // 1000.
    DataManager::XP().Add(target < 100 ? 10 : target < 1000 ? 100 : 1000);
}

}  // namespace com::brenk::merge_game

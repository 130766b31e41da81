/*
 * Keeps the top bar in step with the managers behind it. At the start it registers for changes of
 * the workers, the season pass, the level and the profile, and for the timer tick, and it draws
 * the workers and the profile once by itself; the energy follows when the scene has started.
 * Badges and hints take themselves away after a while. Whatever would hide an earlier one is
 * cancelled or restarted first, so that it can't cut a new one short.
 */
#include "game/hud/topbar/TopbarView.h"

#include "game/board/unlock/HowToGetKeysView.h"
#include "game/board/workers/WorkerHelper.h"
#include "game/core/popups/InfoView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/text/Extension.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/goals/daily/BaseTask.h"
#include "game/goals/daily/DailyTaskView.h"
#include "game/hud/MainView.h"
#include "game/services/profile/PlayerProfileManager.h"
#include "game/services/profile/PlayerProfileView.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/offers/ExtraBuilderView.h"
#include "game/shop/offers/OfferMore.h"

namespace com::brenk::merge_game {

REGISTER(TopbarView)

namespace {

constexpr float kWorkerBadgeSeconds = 15;
constexpr float kHintSeconds = 5;
constexpr int kFirstSpinLevel = 6;
constexpr int kFirstCommunityLevel = 6;

// Newcomers, who don't know the tasks yet, get no hint, nor does a player who is looking at the tasks.
void AnnounceTask(const BaseTask& done) {
    auto* bar = GameplayUIManager::Find<TopbarView>();
    const auto* hud = GameplayUIManager::Find<MainView>();
    // Without the main view, or while its task button is inactive, the hint is dropped and not
    // kept for later.
    const Rect* button = hud ? hud->GetPointer(MainUIPointer::DailyTask) : nullptr;
    const auto* tasks = GameplayUIManager::Find<DailyTaskView>();
    const bool isNews = button && button->object.IsActive() && !(tasks && tasks->IsActive());
    if (bar && isNews) bar->ActiveDailyTaskCompletePopup(true, done.lableStringText);
}
// The constant is there for its initialiser, which hands the function to `announceDone`. The
// function belongs to no view, so it looks up the views anew at each call.
const bool kAnnouncesTasks = announceDone.Is(&AnnounceTask);

}  // namespace

void TopbarView::OnStarted() {
    Tell(&WorkerHelper::RegisterOnValueChangeEvent, {this, [this](int) { SetExtraWorkerLayout(); }});
    Tell(&WorkerHelper::RegisterOnNoneFree, {this, &TopbarView::OnNoWorkerFree});
    Tell(&WorkerHelper::RegisterOnExtraWorkerTimerChange, {this, &TopbarView::SetExtraWorkerTimer});
    Tell(&SeasonalEventManager::RegisterOnSeasonalEventPassBuyOrNot, {this, &TopbarView::CheckSeasnoalEventPassBuy});
    SetExtraWorkerLayout();
    // A new level redoes the layout too, since that asks again whether an extra worker is
    // unlocked.
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, [this](int) { SetExtraWorkerLayout(); }});
    Tell(&PlayerProfileManager::RegisterOnChange, {this, &TopbarView::ShowProfile});
    ShowProfile();
    Start(ShowEnergyAtStart());
    TimeManager::Instance->RegisterTimerTickEvent({this, &TopbarView::AnnounceSpin});
}

// What came in while the game was closed is no news.
Routine TopbarView::ShowEnergyAtStart() {
    while (isSceneStarting()) co_await NextFrame();
    SetEnergyValue();
}

void TopbarView::SetEnergyValue() {
    energy->ShowAllOwned();
    CheckSeasnoalEventPassBuy(Ask(&SeasonalEventManager::IsSeasonalEventRunning),
                              Ask(&SeasonalEventManager::IsGoldenTicketBuy));
}

void TopbarView::CheckSeasnoalEventPassBuy(bool isEventActive, bool isPassActive) {
    seasonalEventenergyFrame->SetActive(isEventActive && isPassActive);
}

// --- Workers ---

void TopbarView::SetWorkerValue(int free) { WokerText->text = Text(free, "/", Ask(&WorkerHelper::DefaultWorkerCount)); }

void TopbarView::SetExtraWorkerTimer(TimeSpan left) {
    WorkerTimerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
}

void TopbarView::SetExtraWorkerLayout() {
    const bool isBought = Ask(&WorkerHelper::IsExtraWorkerBuy);
    workerTimerParent->SetActive(isBought);
    // Grey covers the plus in two cases: the extra worker is bought already, or isn't unlocked
    // yet. Only one that is unlocked and not bought leaves the plus free.
    disableWorkerAddButton->SetActive(isBought || !Ask(&WorkerHelper::IsExtraWorkerUnlock));
    SetWorkerValue(Ask(&WorkerHelper::AvailableWorker));
}

// The first time that no worker is free, though one more is for sale, a badge tells where.
void TopbarView::OnNoWorkerFree() {
    const bool isOffered = !Ask(&WorkerHelper::IsExtraWorkerBuy) && Ask(&WorkerHelper::IsExtraWorkerUnlock);
    // The exchange runs only when there is an offer, so a moment without one doesn't use up the
    // single badge. The second time it yields true, and the call then hides a badge that is still
    // there.
    SetExtraWorkerRedIcon(isOffered && !std::exchange(wereWorkersOffered, true));
}

void TopbarView::SetExtraWorkerRedIcon(bool isActive) {
    // Cancelled even when the badge is only being hidden. Otherwise the call left over from an
    // earlier badge could switch off a new one before its 15 seconds are over.
    hideWorkerBadge.Cancel();
    extraWorkerNotifyIcon->SetActive(isActive);
    if (isActive)
        hideWorkerBadge = Delay(kWorkerBadgeSeconds, {this, [this] { extraWorkerNotifyIcon->SetActive(false); }});
}

// --- Hints ---

// Says once that the wheel may be spun, as soon as all greetings are over.
void TopbarView::AnnounceSpin(DateTime) {
    auto* notes = CrossSceneNotificationManager::Instance.Get();
    // The flag takes what `SetSpinAvaliblePopup` returns. While the player is below level 6 or
    // hasn't passed the lesson it stays false, and the next tick tries again; once it is true,
    // later ticks stop at it.
    if (notes && !notes->isSpinAnnounced && Ask(&EnergyShopManager::IsSpinThere) && Ask(&Greetings::IsOver))
        notes->isSpinAnnounced = SetSpinAvaliblePopup(true);
}

bool TopbarView::SetSpinAvaliblePopup(bool isShow) {
    hideSpinHint.Cancel();
    // A wish to show the hint that comes too early ends like a wish to hide it: an open hint is
    // closed, and the caller gets false.
    const bool isSeen = isShow && IsPast(Lesson::Naps) && DataManager::Level().Value() >= kFirstSpinLevel;
    if (isSeen) {
        spinWheelAvailablePopup->Show();
        hideSpinHint = Delay(kHintSeconds, {this, [this] { spinWheelAvailablePopup->Hide(); }});
    } else if (spinWheelAvailablePopup->IsActive()) {
        spinWheelAvailablePopup->Hide();
    }
    return isSeen;
}

void TopbarView::ShowProfile() {
    playerProfileImage->picture = Ask(&PlayerProfileManager::GetPictureRender, -1);
    ActiveOrDeactiveRedNotification();
}

void TopbarView::ActiveOrDeactiveRedNotification() {
    // Below level 6 the badge is left just as it is, not switched off.
    if (DataManager::Level().Value() < kFirstCommunityLevel) return;
    const auto* profile = GameplayUIManager::Find<PlayerProfileView>();
    redNotification->SetActive(profile && !profile->IsCommunityViewOpan());
}

void TopbarView::ActiveDailyTaskCompletePopup(bool isActive, const std::string& title) {
    // An empty title keeps the words that are there, which is enough for a caller who only wants
    // to hide the hint.
    if (!title.empty()) taskTitleText->SetParameter(0, title);
    // The restart drops a hint that still waits or shows, so the latest title gets its full time.
    if (isActive) return taskHint.Restart(ShowTaskHint());
    taskHint.Stop();
    DailytaskCompletePopup->Hide();
}

Routine TopbarView::ShowTaskHint() {
    // Waiting comes before showing, so the 5 seconds begin only when no window is open. A window
    // that opens later doesn't stop them.
    co_await Until([] { return !BaseView::IsAnyViewOpen(); });
    DailytaskCompletePopup->Show();
    co_await Seconds(kHintSeconds);
    DailytaskCompletePopup->Hide();
}

// --- Where there is more ---

void TopbarView::OnCoinAddButton() { OfferMore(Counted::Coins); }
void TopbarView::AddGems() { OfferMore(Counted::Gems); }

void TopbarView::OnEnergyAddButton() {
    OfferMore(Counted::Energy);
    SetSpinAvaliblePopup(false);
}

void TopbarView::OnKeyButtonClick() {
    // The window is the fallback, for when `Find` reports that it found nothing.
    if (!Find(keyFindActions)) GameplayUIManager::Instance->ShowView<HowToGetKeysView>();
}

void TopbarView::OnBuilderButton() {
    SetExtraWorkerRedIcon(false);
    // Being bought is tested before being unlocked, so a worker who is both isn't offered for sale
    // again. The help is left for those who have neither.
    if (Ask(&WorkerHelper::IsExtraWorkerBuy)) return ToastMessageView::Tell("Already Purchased!");
    if (Ask(&WorkerHelper::IsExtraWorkerUnlock)) return GameplayUIManager::Instance->ShowView<ExtraBuilderView>();
    if (auto* help = GameplayUIManager::Find<InfoView>()) help->Show("Gnomes", "Gnomes help", true);
}

void TopbarView::OnProfileButton() { GameplayUIManager::Instance->ShowView<PlayerProfileView>(); }

}  // namespace com::brenk::merge_game

/*
 * Carries one piece of timed work on an item from offer to end. A tap opens a popup, its button
 * claims a worker and pays, and Begin starts the countdown; Complete or CancelTimer ends it. An
 * instant worker can shorten running work or begin it outright. Whether endTime holds a value is
 * what counts as under way, and everything that is specific to the item is asked of its Worksite.
 */
#include "game/producers/work/TimedWork.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/cells/BaseCell.h"
#include "game/board/items/BaseItem.h"
#include "game/board/workers/InstantWorker.h"
#include "game/board/workers/ItemWokerNotifyHelper.h"
#include "game/board/workers/WorkerHelper.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/time/TimeManager.h"
#include "game/producers/work/EnergyPrice.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(TimedWork)

namespace {
constexpr float kHurrySeconds = 0.5f;
}

void TimedWork::OnCreated() {
    if (!isFasterByBooster) return;
    const Callback onChange{this, &TimedWork::OnBoosterChange};
    Tell(&BoosterEventManager::RegisterOnEventStart, BoosterEventID::FastBuild, onChange);
    Tell(&BoosterEventManager::RegisterOnEventEnd, BoosterEventID::FastBuild, onChange);
}

Worksite& TimedWork::Site() const { return dynamic_cast<Worksite&>(Item()); }

int TimedWork::SecondsNow() const {
    const int seconds = Site().WorkSeconds();
    const auto* fast = isFasterByBooster ? BoosterEventManager::Running<FastBuild>() : nullptr;
    return fast ? fast->GetReduceTimeForFastBuildEvent(seconds) : seconds;
}

// --- From one start of the game to the next ---

void TimedWork::Remember(Memory memory) {
    const auto keys = Site().Keys();
    memory.KeepIfAny(keys.endTime, endTime);
    memory.KeepIfAny(keys.isInstantWorkerUsed, isInstantWokerUse);
}

void TimedWork::GoOn() {
    if (!endTime) return;
    // The time ran out while the game was closed, so the work is completed at once and never shown
    // as running.
    if (endTime->IsOver()) return Complete(true);
    // Ordinary work claims its worker again after loading; work begun by an instant worker holds
    // none.
    if (!isInstantWokerUse) Item().UseWorker(false);
    Count();
}

// --- Taps, and the popup that begins it ---

void TimedWork::OnTap() {
    if (IsInstantWorkerAnimRunning()) return;
    if (IsUnderWay()) {
        FinishOffer offer;
        // Work that an instant worker has touched can no longer be called off.
        if (canStop && !isInstantWokerUse) offer.cancelAction = {this, &TimedWork::CancelTimer};
        if (hasAd) offer.adAction = {this, &TimedWork::AdWatchAction};
        return timerTicker->OfferToFinish(offer);
    }
    if (!Site().WaitsForWorker()) return;
    Offered() ? HideOffer() : Offer();
}

void TimedWork::Offer() {
    if (Item().MyCell().IsBlock()) return;
    const int full = Site().WorkSeconds(), now = SecondsNow();
    // If a booster cuts 600 seconds to 300, the popup that shows both times opens. With equal
    // times, as when isFasterByBooster is off, the plain one does.
    ItemTimeDetailView& offer = now < full ? *boosterEventItemTimeDetailView : *timeDetailView;
    offer.Show(TimeSpan::Seconds(now), TimeSpan::Seconds(full), energy);
    ShowBadge();
}

ItemTimeDetailView* TimedWork::Offered() const {
    if (timeDetailView->IsActive()) return timeDetailView.Get();
    const bool isFaster = boosterEventItemTimeDetailView && boosterEventItemTimeDetailView->IsActive();
    return isFaster ? boosterEventItemTimeDetailView.Get() : nullptr;
}

void TimedWork::HideOffer() {
    if (auto* offer = Offered()) offer->Hide();
}

// The popup tells how long the work takes, which has changed.
void TimedWork::OnBoosterChange() { HideOffer(); }

void TimedWork::ShowBadge() {
    if (!itemWokerNotifyHelper) return;
    // The popup takes the place of the badge, so this has to be called again whenever either the
    // work or the popup changes state.
    const bool isShown = !IsUnderWay() && !Offered() && Site().WaitsForWorker();
    isShown ? itemWokerNotifyHelper->ShowItemWorkerNotify() : itemWokerNotifyHelper->HideItemWokerNotify();
}

// Work is paid in the frame in which it begins. While no worker is free, a popup that asks for energy stays open.
void TimedWork::OnTimerButton() {
    // The site is asked last, so that MayBegin tells the player what is missing only when work is
    // wanted and the energy is there.
    if (!Site().WaitsForWorker() || !HasEnergyFor(energy) || !Site().MayBegin()) return;
    const bool hasWorker = Item().UseWorker(true);
    if (hasWorker || energy == 0) HideOffer();
    // If the payment fails after all, the worker just claimed is let go and no countdown starts.
    // The time is read only now, so a booster that has just begun or ended counts.
    if (hasWorker) PayEnergy(energy, Item()) ? Begin(SecondsNow()) : Item().FreeWorker(false);
}

// --- Under way ---

void TimedWork::Begin(int seconds) {
    endTime.emplace().Begin(seconds);
    Count();
    Site().OnWorkBegin();
    SoundManager::Play(Site().WorkSound());
    Item().SaveItem();
}

void TimedWork::Count() {
    ShowBadge();
    timerTicker->Show(*endTime, {}, {this, &TimedWork::OnTimeOver});
}

// The worker goes home first, so that what comes of the work finds everything as it will stay.
void TimedWork::Complete(bool isWhileAway) {
    if (!IsUnderWay()) return;
    // Work due at 10:00 and found finished at 12:00 was done at 10:00; work cut short at 9:50 was
    // done at 9:50. Has to be read before endTime is cleared.
    doneAt = std::min(endTime->End(), TimeManager::Now());
    // Cleared before the site is told, so OnWorkDone and the badge already find the work ended,
    // and a second call stops at the check above.
    endTime.reset();
    isInstantWokerUse = false;
    timerTicker->Hide();
    HideOffer();
    Item().FreeWorker(false);
    onItemReady.Raise();
    Site().OnWorkDone(isWhileAway);
    ShowBadge();
    // Saved last, so that what OnWorkDone changed on the item is stored together with the end of
    // the work.
    Item().SaveItem();
}

void TimedWork::CancelTimer() {
    // Work whose time is up can't be cancelled any more, even if Complete has not run yet.
    if (!IsUnderWay() || endTime->IsOver()) return;
    endTime.reset();
    timerTicker->Hide();
    Item().FreeWorker(true);
    Site().OnWorkStop();
    ShowBadge();
    Item().SaveItem();
    onTimerCancel.Raise();
}

void TimedWork::AdWatchAction(int less) {
    if (!IsUnderWay()) return;
    Tell(&AdConfigManager::WatchedAd, less == 0 ? AdsRewardType::InstantBuild : AdsRewardType::TimeReduce);
    Tell(&AnalyticsEventManager::LogEvent_Ads_SpeedUp, less == 0 ? "InstantBuild " : "Speedup ", Item().MyItemID(),
         Item().Level());
    if (less == 0) return timerTicker->Finish();
    // Starts a new countdown over what is left: 300 seconds less 120 gives 180, and less 400 gives
    // 0, not a negative time.
    endTime->Begin(std::max(0.0, endTime->Left().TotalSeconds() - less));
    Count();
    Item().SaveItem();
}

float TimedWork::GetBuilderUseTimeForNotification(TimeSpan threshold) const {
    // The threshold is held against the full length of the work without a booster, not against
    // what is left. 0 stands for nothing to notify about.
    const bool isLong = threshold < TimeSpan::Seconds(Site().WorkSeconds());
    return isLong && IsUnderWay() && Item().IsWorkerInProgress() ? float(endTime->Left().TotalSeconds()) : 0;
}

// --- Instant workers ---

void TimedWork::OnUseInstantBuilderClick() {
    HideOffer();
    if (auto* worker = Ask(&WorkerHelper::GetInstantWorkerWithLeastTime)) UseInstantWorker(*worker);
}

void TimedWork::UseBooster(BaseItem& item) {
    if (auto* worker = item.object.Get<InstantWorker>()) UseInstantWorker(*worker);
}

// The time is taken off at once, also on disk; what is seen of it follows.
void TimedWork::UseInstantWorker(InstantWorker& worker) {
    if (IsInstantWorkerAnimRunning()) return;
    // Work that has not begun counts with its whole length, since an instant worker may also start
    // it.
    const int needed = IsUnderWay() ? int(endTime->Left().TotalSeconds()) : SecondsNow();
    // If 600 seconds are needed, a worker with 400 leaves 200, and one with 900 leaves 0.
    const int left = std::max(0, needed - worker.RemainTime());
    HideOffer();
    isInstantWokerUse = true;
    endTime.emplace().Begin(left);
    ShowBadge();
    Site().OnWorkBegin();
    SoundManager::Play(Site().WorkSound());
    Item().SaveItem();
    hurry.Restart(TimerAnimation(needed));
    worker.AnimateInstantWorker(Item());
    worker.UseWorker(needed, Item().MyCell());
}

Routine TimedWork::TimerAnimation(int from) {
    const int to = int(endTime->Left().TotalSeconds());
    timerTicker->StopTicking();
    // This countdown is only for show and starts from the old time; endTime already holds the
    // shortened one.
    timerTicker->Show(Countdown(Clock::Now() + TimeSpan::Seconds(from)));
    timerTicker->DisableSkipButton();
    co_await Progress(kHurrySeconds, [=, this](float part) {
        // From 600 to 200 seconds, the halfway point shows 400. The cap keeps the last step from
        // running past the target.
        timerTicker->SetTimer(TimeSpan::Seconds(int(std::lerp(float(from), float(to), std::min(part, 1.f)))));
    });
    // If time is left, Count puts the real countdown back on the ticker, along with the callback
    // that completes the work.
    endTime->IsOver() ? Complete(false) : Count();
}

}  // namespace com::brenk::merge_game

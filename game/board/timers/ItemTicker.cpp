/*
 * Runs a countdown in a routine that calls OnTick while time passes and End when it is over. Count
 * sets up both kinds of ticker, and Finish takes the same way out early by stopping the routine
 * and calling End itself. The figures and the hourglass differ in what they draw at a tick and in
 * whether they still count as ticking after the end.
 */
#include "game/board/timers/ItemTicker.h"

#include "game/board/items/BaseItem.h"
#include "game/board/timers/FinishPrice.h"
#include "game/core/text/Extension.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(TimerTicker)
REGISTER(AnimatedTimeTicker)

// --- What both have in common ---

void ItemTicker::Count(Countdown until, Callback onStart, Callback onEnd, CallbackWith<TimeSpan> onTick,
                       Measured told) {
    // The earlier countdown is dropped without its end action being called; its callbacks are
    // replaced below.
    StopTicking();
    wait = until;
    endAction = std::move(onEnd);
    tickAction = std::move(onTick);
    DisableSkipButton();
    Show();
    onStart();
    // Set before the routine starts, so that End has the last word if the time is already over.
    // While onStart runs, IsTicking is still false.
    isTicking = true;
    run.Restart(Tick(told));
}

Routine ItemTicker::Tick(Measured told) {
    co_await TickUntil(*this, wait, {this, &ItemTicker::OnTick}, told);
    End();
}

void ItemTicker::OnTick(TimeSpan left) {
    if (canSkip && FinishPrice::IsFree(left)) ActiveSkipButton();
    tickAction(left);
}

// `endAction` may begin the next countdown, so it comes last.
void ItemTicker::End() {
    isTicking = TicksAfterEnd();
    // The member is emptied before the call, so an end action stored by a new Count inside it is
    // not wiped afterwards.
    std::exchange(endAction, {})();
}

void ItemTicker::StopTicking() {
    run.Stop();
    isTicking = false;
}

void ItemTicker::Finish() {
    if (!run) return;
    run.Stop();
    End();
}

void ItemTicker::FinishPaid() {
    // Reported before Finish, since the end action may start another countdown and `wait` would
    // then hold the wrong time.
    if (const auto* item = object.GetAbove<BaseItem>()) TellSpeedUp(*item, wait.Left());
    Finish();
}

void ItemTicker::OfferToFinish(FinishOffer offer) {
    if (!run) return;
    if (IsSkipEnable()) return Finish();
    if (!offer.okAction) offer.okAction = {this, &ItemTicker::FinishPaid};
    // Filled in with the plain Finish, because an empty skipAction would count as paid and the
    // free finish would be reported as a speed-up.
    if (!offer.skipAction) offer.skipAction = {this, &ItemTicker::Finish};
    if (auto* popup = GameplayUIManager::Find<CompleteActionPopup>()) popup->Show(wait, std::move(offer));
}

void ItemTicker::ShowSkipButton(bool isShown) {
    if (skipButton) skipButton->SetActive(isShown);
}

// --- Figures ---

void TimerTicker::Show(Countdown time, Callback onStart, Callback onEnd, CallbackWith<TimeSpan> onTick) {
    SetTimer(time.Left());
    Count(time, std::move(onStart), std::move(onEnd), std::move(onTick), Measured::Before);
}

void TimerTicker::Hide(Callback onHideComplete) {
    StopTicking();
    ItemTicker::Hide(std::move(onHideComplete));
}

void TimerTicker::SetTimer(TimeSpan left) {
    timerText->text = Extension::FormateTimeSpan(left);
    if (!pill) return;
    // The pill's own width is remembered once, before it is first changed. At 59:59 the pill has
    // that width, at exactly one hour widthWithHours.
    if (!width) width = pill->Size().x;
    pill->SetWidth(left < TimeSpan::Hours(1) ? *width : widthWithHours);
}

void TimerTicker::OnTick(TimeSpan left) {
    SetTimer(left);
    ItemTicker::OnTick(left);
    onTimerTick.Raise(left);
}

// --- An hourglass ---

void AnimatedTimeTicker::Show(Countdown endtime, bool isSkipable, Callback onStart, Callback onEnd,
                              CallbackWith<TimeSpan> onTick) {
    canSkip = isSkipable;
    hourGlassRect->object.SetLocalRotation(vec3(0));
    Count(endtime, std::move(onStart), std::move(onEnd), std::move(onTick), Measured::Now);
}

void AnimatedTimeTicker::OnTick(TimeSpan left) {
    turning.Restart(TurnOver());
    ItemTicker::OnTick(left);
}

Routine AnimatedTimeTicker::TurnOver() {
    // Brings the angle into -180 to 180, so it doesn't grow with each half turn: 360 becomes 0,
    // 350 becomes -10. A turn that was cut short goes on from where it stood.
    const float from = std::remainder(hourGlassRect->object.LocalRotation().z, 360.f);
    co_await Progress(0.5f, [this, from](float part) {
        hourGlassRect->object.SetLocalRotation({0, 0, from + 180 * hourglassAnimationCurve(std::min(part, 1.f))});
    });
}

void AnimatedTimeTicker::SetAdIcon(bool isShown) {
    if (adIcon) adIcon->SetActive(isShown);
}

}  // namespace com::brenk::merge_game

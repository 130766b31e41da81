#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/board/timers/CompleteActionPopup.h"
#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// Hangs over an item that works, and counts down. In the last 30 seconds, when that is free, it shows a button to
// finish at once. Whoever works owns the rest:
//
//   timerTicker->Show(endTime, {}, {this, &Bakery::OnBaked});        // again after a restart, with the saved end
//   if (timerTicker->IsTicking()) timerTicker->OfferToFinish({.cancelAction = {this, &Bakery::Stop}});  // at a tap
class ItemTicker : public BaseItemPopup {
public:
    bool AddToLastOpenView() const override { return false; }
    void StopTicking();
    void ActiveSkipButton() { ShowSkipButton(true); }
    void DisableSkipButton() { ShowSkipButton(false); }

    // Ends the work right now when that is free; else a window offers it for its price.
    void OfferToFinish(FinishOffer offer = {});
    void Finish();  // as if its time were over; nothing when it is

    bool IsTicking() const { return isTicking; }
    bool IsSkipEnable() const { return skipButton && skipButton->IsActive(); }
    TimeSpan RemainTime() const { return wait.Left(); }
    DateTime Endtime() const { return wait.End(); }

    FIELDS_OF(BaseItemPopup, skipButton)
    OPERATIONS(Finish)

protected:
    // Opens, and replaces what was counted before.
    void Count(Countdown until, Callback onStart, Callback onEnd, CallbackWith<TimeSpan> onTick, Measured told);
    virtual void OnTick(TimeSpan left);  // once a second
    virtual bool TicksAfterEnd() const = 0;
    bool canSkip = true;

private:
    Routine Tick(Measured told);
    void End();
    void FinishPaid();
    void ShowSkipButton(bool isShown);

    Ref<GameObject> skipButton;
    Countdown wait;
    Callback endAction;
    CallbackWith<TimeSpan> tickAction;
    RoutineRun run;
    bool isTicking = false;
};

// The plain one: how long it still takes, in figures. It counts as ticking until someone hides it, even at 0.
class TimerTicker : public ItemTicker {
public:
    using ItemTicker::Show;
    void Show(Countdown time, Callback onStart = {}, Callback onEnd = {}, CallbackWith<TimeSpan> onTimerTick = {});
    void Hide(Callback onHideComplete = {}) override;
    void SetTimer(TimeSpan left);

    void RegisterOnTimerTick(CallbackWith<TimeSpan> callback) { onTimerTick.Add(std::move(callback)); }
    void DeregisterOnTimerTick(const CallbackWith<TimeSpan>& callback) { onTimerTick.Remove(callback); }

    FIELDS_OF(ItemTicker, timerText, pill, widthWithHours)

private:
    bool TicksAfterEnd() const override { return true; }
    void OnTick(TimeSpan left) override;

    Ref<Label> timerText;
    Ref<Rect> pill;  // around it
    float widthWithHours = 0;
    std::optional<float> width;  // of the pill, without hours
    Listeners<TimeSpan> onTimerTick;
};

// An hourglass that turns over each second, for cooks and the like, whose windows show the time.
class AnimatedTimeTicker : public ItemTicker {
public:
    using ItemTicker::Show;
    void Show(Countdown endtime, bool isSkipable, Callback onStart = {}, Callback onEnd = {},
              CallbackWith<TimeSpan> onTimerTick = {});
    void SetAdIcon(bool isShown);

    FIELDS_OF(ItemTicker, hourGlassRect, hourglassAnimationCurve, adIcon)

private:
    bool TicksAfterEnd() const override { return false; }
    void OnTick(TimeSpan left) override;
    Routine TurnOver();

    Ref<Rect> hourGlassRect;
    Curve hourglassAnimationCurve;
    Ref<GameObject> adIcon;
    RoutineRun turning;
};

}  // namespace com::brenk::merge_game

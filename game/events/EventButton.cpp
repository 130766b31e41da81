/*
 * Switches the arrow and red dot of an event's button, and writes the time left into its label on
 * each tick of the countdown.
 */
#include "game/events/EventButton.h"

#include "game/core/text/Extension.h"

namespace com::brenk::merge_game {

void EventButton::Call(bool withArrow, bool withRedDot, float arrowSeconds) {
    // Otherwise the timer of an earlier call could hide the arrow shown by this one.
    hideArrow.Cancel();
    arrow->SetActive(withArrow);
    if (withArrow) hideArrow = Delay(arrowSeconds, {this, [this] { arrow->SetActive(false); }});
    ExclamationMarkAnimationView->ShowRedNotificationIcon(withRedDot);
}

void EventButton::CountDownTo(DateTime end) {
    countdown.Restart(TickUntil(*this, end, {this, &EventButton::ShowTimeLeft}, Measured::Now));
}

void EventButton::ShowTimeLeft(TimeSpan left) {
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
}

}  // namespace com::brenk::merge_game

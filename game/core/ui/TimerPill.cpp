#include "game/core/ui/TimerPill.h"

#include "game/core/text/Extension.h"

namespace com::brenk::merge_game {

REGISTER(TimerPill)

void TimerPill::ShowUntil(Countdown newEnd) {
    end = newEnd;
    if (IsActive()) OnActivated();
}

void TimerPill::OnActivated() {
    if (end) run.Restart(Tick());
}

Routine TimerPill::Tick() {
    co_await TickUntil(*this, *end, {this, &TimerPill::ShowLeft}, Measured::Now);
    ShowLeft({});
}

void TimerPill::ShowLeft(TimeSpan left) { label->text = Extension::FormateTimeSpanForDaysInTwoDigit(left); }

}  // namespace com::brenk::merge_game

#include "game/core/ui/TimerPill.h"

#include "game/core/text/Extension.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

REGISTER(TimerPill)

void TimerPill::ShowUntil(DateTime newEnd) {
    end = newEnd;
    if (IsActive()) OnActivated();
}

Routine TimerPill::Tick() {
    for (; end; co_await RealSeconds(0.25f)) {
        const TimeSpan left = std::max(*end - TimeManager::Now(), TimeSpan());
        label->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
    }
}

}  // namespace com::brenk::merge_game

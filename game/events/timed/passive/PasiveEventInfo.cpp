/*
 * Fills the window of a star event, counting down to its end if it has begun and otherwise to its
 * start.
 */
#include "game/events/timed/passive/PasiveEventInfo.h"

#include "game/events/timed/passive/PassiveEvent.h"

namespace com::brenk::merge_game {

REGISTER(PasiveEventInfo)

void PasiveEventInfo::Show(const PassiveEvent& event) {
    // The dates are copied, but `about` is a pointer and has to outlive this function.
    const auto fill = [this, about = &event.About(), dates = event.Dates()] {
        Title->SetTerm(about->eventName);
        eventPoster->picture = about->logoImage;
        eventDiscription->SetTerm(about->eventDiscription);
        dates.HasBegun() ? timer->ShowUntil(dates.endDate, "Ends in {0}")
                         : timer->ShowUntil(dates.startDate, "Begins in {0}");
    };
    Show({this, fill});
}

}  // namespace com::brenk::merge_game

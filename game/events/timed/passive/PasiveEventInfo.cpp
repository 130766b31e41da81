#include "game/events/timed/passive/PasiveEventInfo.h"

#include "game/events/timed/passive/PassiveEvent.h"

namespace com::brenk::merge_game {

REGISTER(PasiveEventInfo)

void PasiveEventInfo::Show(const PassiveEvent& event) {
    const auto fill = [this, about = &event.About(), dates = event.Dates()] {
        Title->SetTerm(about->eventName);
        eventPoster->picture = about->logoImage;
        eventDiscription->SetTerm(about->eventDiscription);
        timer->ShowUntil(dates.HasBegun() ? dates.endDate : dates.startDate);
    };
    Show({this, fill});
}

}  // namespace com::brenk::merge_game

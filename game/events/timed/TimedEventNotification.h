#pragma once

#include "game/board/info/ItemNotification.h"
#include "game/board/items/BaseItem.h"
#include "game/events/timed/EventSchedule.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

// A badge on a thing that brings points while an event of `eventType` runs. Where building counts, it shows only as
// long as somebody builds there, or could. `Events` manages either the star events or the tournaments.
template <class Events> class TimedEventNotification : public WatchingNotification {
public:
    TimedEventType eventType = TimedEventType::MergeRush;

    FIELDS_OF(WatchingNotification, eventType)

protected:
    bool IsDue(const BaseItem& item) const override {
        if (!Ask(&Events::Running, eventType) || item.MyCell().IsBlock()) return false;
        return eventType != TimedEventType::UseBuilder || item.object.NeedBelow<TimedWork>().IsWanted();
    }
};

}  // namespace com::brenk::merge_game

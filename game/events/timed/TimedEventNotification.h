#pragma once

#include "game/board/info/ItemNotification.h"
#include "game/board/items/BaseItem.h"
#include "game/events/timed/EventSchedule.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

// A badge on a thing that brings points while such an event runs; on one that is built, as long as somebody can build
// there. `Events` are those of one sort.
template <class Events> class TimedEventNotification : public WatchingNotification {
public:
    TimedEventType eventType = TimedEventType::MergeRush;

    FIELDS_OF(WatchingNotification, eventType)

protected:
    bool IsDue(const BaseItem& item) const override {
        if (!Ask(&Events::Running, eventType) || item.MyCell().IsBlock()) return false;
        const auto* work = item.object.GetBelow<TimedWork>();
        return !work || work->IsWanted();
    }
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/info/ItemNotification.h"

namespace com::brenk::merge_game {

class TimedWork;

// A badge beside the time that a house or a castle still takes. It hangs on the countdown, and goes with it.
class WorkNotification : public WatchingNotification {
public:
    FIELDS_OF(WatchingNotification)

protected:
    bool IsDue(const BaseItem& item) const override;
    virtual bool IsOffered(TimeSpan left) const = 0;

private:
    mutable Ref<TimedWork> work;  // the item's, once it was found
};

// Says that a film would hurry the builders.
class TimerItemAdNotification : public WorkNotification {
public:
    FIELDS_OF(WorkNotification)

protected:
    bool IsOffered(TimeSpan left) const override;
};

}  // namespace com::brenk::merge_game

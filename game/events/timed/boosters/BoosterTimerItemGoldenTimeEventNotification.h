#pragma once

#include "game/producers/work/WorkNotifications.h"

namespace com::brenk::merge_game {

// Stands beside the time that a house or a castle still takes, and says that coins would finish it now. Not in the last
// half minute, which costs nothing anyway.
class BoosterTimerItemGoldenTimeEventNotification : public WorkNotification {
public:
    FIELDS_OF(WorkNotification)

protected:
    bool IsOffered(TimeSpan left) const override;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/producers/work/WorkNotifications.h"

namespace com::brenk::merge_game {

// Says beside the time that a house or a castle still takes that coins would finish it. The last half minute costs
// nothing anyway.
class BoosterTimerItemGoldenTimeEventNotification : public WorkNotification {
public:
    FIELDS_OF(WorkNotification)

protected:
    bool IsOffered(TimeSpan left) const override;
};

}  // namespace com::brenk::merge_game

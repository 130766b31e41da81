/*
 * Decides when the coin offer shows: ending the wait must cost something, and a GoldenTimer must
 * run. The price is tested first.
 */
#include "game/events/timed/boosters/BoosterTimerItemGoldenTimeEventNotification.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/timers/FinishPrice.h"

namespace com::brenk::merge_game {

REGISTER_KIND(BoosterTimerItemGoldenTimeEventNotification, BaseNotification)

bool BoosterTimerItemGoldenTimeEventNotification::IsOffered(TimeSpan left) const {
    return !FinishPrice::IsFree(left) && BoosterEventManager::Running<GoldenTimer>();
}

}  // namespace com::brenk::merge_game

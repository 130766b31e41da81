/*
 * Decides whether a badge is due on an item: its work must be under way with no instant worker
 * animation running, and the subclass must then accept the remaining time in IsOffered.
 */
#include "game/producers/work/WorkNotifications.h"

#include "game/board/items/BaseItem.h"
#include "game/producers/work/TimedWork.h"
#include "game/services/ads/AdConfigManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(TimerItemAdNotification, BaseNotification)

bool WorkNotification::IsDue(const BaseItem& item) const {
    // Searched for on each call until it is found, then kept.
    if (!work) work = item.object.GetBelow<TimedWork>();
    return work && work->IsUnderWay() && !work->IsInstantWorkerAnimRunning() && IsOffered(work->Timer().RemainTime());
}

bool TimerItemAdNotification::IsOffered(TimeSpan left) const {
    return Ask(&AdConfigManager::IsAdAvailableOnBuilding, left);
}

}  // namespace com::brenk::merge_game

/*
 * Shows or hides an icon at each tick of the countdown of an item's TimedWork. Init subscribes
 * OnTick, which asks AdConfigManager anew with the time left, so the icon appears and goes as that
 * time enters or leaves an ad rule.
 */
#include "game/producers/work/TimerItemAdNotification.h"

#include "game/board/items/BaseItem.h"
#include "game/producers/work/TimedWork.h"
#include "game/shop/ads/AdConfigManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(TimerItemAdNotification, BaseNotification)

// It hangs on the countdown, and goes with it.
void TimerItemAdNotification::Init(BaseItem& item) {
    work = item.object.GetBelow<TimedWork>();
    // An item without TimedWork is never subscribed, so OnTick can count on work having been
    // found.
    if (work) work->Timer().RegisterOnTimerTick({this, &TimerItemAdNotification::OnTick});
}

void TimerItemAdNotification::OnTick(TimeSpan left) {
    const bool isOffered = !work->IsInstantWorkerAnimRunning() && Ask(&AdConfigManager::IsAdAvailableOnBuilding, left);
    isOffered ? ShowIcon() : HideIcon();
}

}  // namespace com::brenk::merge_game

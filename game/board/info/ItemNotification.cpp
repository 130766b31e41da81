/*
 * Badges are set going by ItemNotification, which finds the item above itself and hands it to each
 * badge at Init. A watching badge then decides again at every timer tick whether its icon shows,
 * and ItemNotification passes its own destruction on to the badges.
 */
#include "game/board/info/ItemNotification.h"

#include "game/board/cells/BaseCell.h"
#include "game/board/items/BaseItem.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

REGISTER(ItemNotification)

void BaseNotification::ShowIcon() {
    if (notificationObject) notificationObject->SetActive(true);
}

void BaseNotification::HideIcon() {
    if (notificationObject) notificationObject->SetActive(false);
}

void WatchingNotification::Init(BaseItem& item) {
    watched = item;
    TimeManager::Instance->RegisterTimerTickEvent({this, [this](DateTime) { Look(); }});
    // Looks once now, so the icon is right before the first tick comes.
    Look();
}

void WatchingNotification::Look() { watched&& IsDue(*watched) ? ShowIcon() : HideIcon(); }

void ItemNotification::InitNotification() {
    for (auto& badge : baseNotifications) badge->Init(object.NeedAbove<BaseItem>());
}

void ItemNotification::OnDestroyed() {
    for (auto& badge : baseNotifications) badge->Destroy();
}

}  // namespace com::brenk::merge_game

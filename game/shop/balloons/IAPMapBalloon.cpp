/*
 * Destroys itself once its area is open, which it checks at the start and again at each unlock,
 * and passes a tap on to the area.
 */
#include "game/shop/balloons/IAPMapBalloon.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

REGISTER(IAPMapBalloon)

// The land itself may not have been loaded yet.
void IAPMapBalloon::OnStarted() {
    if (Realm::Here().IsAreaUnlock(areaId)) return object.Destroy();
    AreaManager::Instance->RegisterAreaUnlockEvent({this, &IAPMapBalloon::OnAreaUnlock});
}

void IAPMapBalloon::OnAreaUnlock(int openedId) {
    if (openedId == areaId) object.Destroy();
}

void IAPMapBalloon::OnClick() {
    // While GetArea finds nothing, a tap does nothing.
    if (Area* area = AreaManager::Instance->GetArea(areaId)) area->UnlockArea();
}

}  // namespace com::brenk::merge_game

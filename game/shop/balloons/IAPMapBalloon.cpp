#include "game/shop/balloons/IAPMapBalloon.h"

#include "game/board/cells/AreaManager.h"

namespace com::brenk::merge_game {

REGISTER(IAPMapBalloon)

void IAPMapBalloon::OnStarted() {
    if (AreaManager::Instance->IsUNlockArea(areaId)) return object.Destroy();
    AreaManager::Instance->RegisterAreaUnlockEvent({this, &IAPMapBalloon::OnAreaUnlock});
}

void IAPMapBalloon::OnAreaUnlock(int openedId) {
    if (openedId == areaId) object.Destroy();
}

void IAPMapBalloon::OnClick() {
    if (Area* area = AreaManager::Instance->GetArea(areaId)) area->UnlockArea();
}

}  // namespace com::brenk::merge_game

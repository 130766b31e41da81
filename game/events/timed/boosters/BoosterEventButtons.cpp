#include "game/events/timed/boosters/BoosterEventButtons.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/boosters/BoosterEventShopManager.h"
#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventButtons)

void BoosterEventButtons::AddBoosterEventButton(int boosterEventType) {
    boosterEventButtons.Add(boosterEventButton, object, boosterEventType).SetButton(boosterEventType);
    SetBoosterEventAddButton(true);
}

void BoosterEventButtons::SetBoosterEventAddButton(bool isActive) {
    if (!Ask(&BoosterEventShopManager::IsEventPurchaseable)) return;
    boosterEventAddButton->SetActive(isActive);
    if (isActive) boosterEventAddButton->SetAsLastSibling();
}

void BoosterEventButtons::OnBoosterAddButtonClick() {
    if (auto* view = GameplayUIManager::Find<MarketView>()) view->Show(MarketTabType::BoosterShop);
}

}  // namespace com::brenk::merge_game

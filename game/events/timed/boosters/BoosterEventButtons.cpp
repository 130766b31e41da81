/*
 * Keeps a row of buttons in step with the boosters. OnStarted subscribes OnBooster, which adds or
 * removes the button of one type; both ways end by refreshing the button that leads to the shop.
 */
#include "game/events/timed/boosters/BoosterEventButtons.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/shop/boosters/BoosterEventShopManager.h"
#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventButtons)

void BoosterEventButtons::OnStarted() {
    Tell(&BoosterEventManager::RegisterOnChange, {this, &BoosterEventButtons::OnBooster});
}

void BoosterEventButtons::OnBooster(int boosterEventType, bool isOn) {
    isOn ? AddBoosterEventButton(boosterEventType) : RemoveBoosterEventButton(boosterEventType);
}

void BoosterEventButtons::AddBoosterEventButton(int boosterEventType) {
    boosterEventButtons.Add(boosterEventButton, object, boosterEventType).SetButton(boosterEventType);
    SetBoosterEventAddButton();
}

void BoosterEventButtons::RemoveBoosterEventButton(int boosterEventType) {
    boosterEventButtons.Remove(boosterEventType);
    SetBoosterEventAddButton();
}

void BoosterEventButtons::SetBoosterEventAddButton() {
    // Counted after the row has changed, so removing the last booster's button also hides this
    // one.
    const bool isAnyOn = !boosterEventButtons.All().empty();
    boosterEventAddButton->SetActive(isAnyOn && Ask(&BoosterEventShopManager::IsEventPurchaseable));
    // Put last again after each change, so that it stays behind a button that was just added.
    boosterEventAddButton->SetAsLastSibling();
}

void BoosterEventButtons::OnBoosterAddButtonClick() {
    if (auto* view = GameplayUIManager::Find<MarketView>()) view->Show(MarketTabType::BoosterShop);
}

}  // namespace com::brenk::merge_game

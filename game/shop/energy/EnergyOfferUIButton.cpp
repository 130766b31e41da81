/*
 * Opens the energy popup on tab 1, where the offers are, unless a lesson holds the button back.
 */
#include "game/shop/energy/EnergyOfferUIButton.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/shop/energy/EnergyView.h"

namespace com::brenk::merge_game {

REGISTER(EnergyOfferUIButton)

void EnergyOfferUIButton::OnButtonClick() {
    if (IsHeldByLesson()) return;
    if (auto* shop = GameplayUIManager::Find<EnergyView>()) shop->Show(1);
}

}  // namespace com::brenk::merge_game

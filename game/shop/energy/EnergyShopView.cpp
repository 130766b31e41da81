/*
 * Redraws the cards below it once a second after activation, the first time at once, so they
 * follow clocks and coins without being told of changes.
 */
#include "game/shop/energy/EnergyShopView.h"

#include "game/shop/energy/EnergySlots.h"
#include "game/shop/market/Shopkeeper.h"

namespace com::brenk::merge_game {

REGISTER(EnergyShopView)

void EnergyShopView::SetLayout() {
    for (auto* slot : object.GetAllBelow<EnergySlot>()) slot->SetLayout();
}

void EnergyShopView::Thank() { keeper->Move("Happy"); }

Routine EnergyShopView::LookEachSecond() {
    for (;;) {
        SetLayout();
        co_await Seconds(1);
    }
}

}  // namespace com::brenk::merge_game

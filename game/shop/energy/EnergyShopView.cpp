#include "game/shop/energy/EnergyShopView.h"

#include "game/shop/energy/EnergySlots.h"

namespace com::brenk::merge_game {

REGISTER(EnergyShopView)

void EnergyShopView::SetLayout() {
    for (auto* slot : object.GetAllBelow<EnergySlot>()) slot->SetLayout();
}

Routine EnergyShopView::LookEachSecond() {
    for (;;) {
        SetLayout();
        co_await Seconds(1);
    }
}

}  // namespace com::brenk::merge_game

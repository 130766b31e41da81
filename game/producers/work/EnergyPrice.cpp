/*
 * Works out what energy costs right now, checks for it, takes it, and shows it on a button.
 * Callers pass the full price throughout; each function applies the discount itself, so a price
 * that is already reduced must not be passed in.
 */
#include "game/producers/work/EnergyPrice.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/cells/BaseCell.h"
#include "game/board/items/BaseItem.h"
#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/realm/Realm.h"
#include "game/core/text/Constant.h"

namespace com::brenk::merge_game {

REGISTER(EnergyButton)

int EnergyPrice(int energy) {
    const auto* discount = BoosterEventManager::Running<EnergyDiscount>();
    return discount ? discount->GetDiscountForEnergyDiscountEvent(energy) : energy;
}

bool HasEnergyFor(int energy) { return Realm::Here().OwnEnergy().IsSufficentValue(EnergyPrice(energy)); }

bool PayEnergy(int energy, BaseItem& item) {
    const int price = EnergyPrice(energy);
    // Both may have changed since HasEnergyFor was asked: the cell can hold another item by now,
    // or the energy can be spent.
    if (item.MyCell().Item() != &item || Realm::Here().OwnEnergy().Value() < price) return false;
    // A price of 0 books nothing but still counts as paid.
    if (price > 0) Realm::Here().OwnEnergy().Add(-price, {}, item.MyCell().Position());
    return true;
}

// A popup may stay open while a discount begins or ends.
void EnergyButton::OnCreated() {
    // Asks again with the full price kept in asked, so a discount is never taken off twice.
    const Callback onChange{this, [this] { Ask(asked); }};
    Tell(&BoosterEventManager::RegisterOnEventStart, BoosterEventID::EnegryDiscount, onChange);
    Tell(&BoosterEventManager::RegisterOnEventEnd, BoosterEventID::EnegryDiscount, onChange);
}

void EnergyButton::Ask(int energy) {
    asked = energy;
    const int now = EnergyPrice(energy);
    price->text = Text(Constant::EnergyIcon, " ", now);
    fullPrice->object.SetActive(now < energy);
    fullPrice->text = Text(energy);
}

}  // namespace com::brenk::merge_game

#include "game/core/views/GameplayUIManager.h"
#include "tests/runner/Words.h"

// Who plays by chance finds himself in a shop now and then, and taps whatever there is.

using namespace com::brenk::merge_game;

namespace {

Json GoShopping(Dice& dice) {
    std::vector<Json> shops;
    for (const char* shop : {"MarketView", "EnergyView", "GemsShopView", "PermanentOfferView", "PremiumSpinWheelView",
                             "ProgressionBundleIAPView", "AdPassView", "PiggyBankView"})
        if (Ask(&GameplayUIManager::FindView, ComponentClass::Find(shop))) shops.push_back(shop);
    return shops.empty() || BaseView::IsAnyViewOpen() ? Json() : Step("show", dice.Pick(shops));
}

const AddWords kStreet({.gifts = {{3, GoShopping}}});

}  // namespace

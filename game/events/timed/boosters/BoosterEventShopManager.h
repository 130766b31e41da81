#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The boosters that are for sale.
class BoosterEventShopManager : public Manager<BoosterEventShopManager> {
public:
    bool IsEventPurchaseable() const;  // whether there is one to buy

    FIELDS_OF(Manager<BoosterEventShopManager>)
};

}  // namespace com::brenk::merge_game

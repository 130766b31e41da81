#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Knows what the energy shop has to give.
class EnergyShopManager : public Manager<EnergyShopManager> {
public:
    bool IsEnergyTutorialComplete() const;

    FIELDS_OF(Manager<EnergyShopManager>)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"
#include "game/shop/energy/SpinActiveTimeData.h"

namespace com::brenk::merge_game {

// Knows what the energy shop has to give.
class EnergyShopManager : public Manager<EnergyShopManager> {
public:
    bool IsEnergyTutorialComplete() const;
    bool IsCurruntSpinCollected() const;
    std::vector<merge_game::SpinActiveTimeData> SpinActiveTimeData() const;

    FIELDS_OF(Manager<EnergyShopManager>)
};

}  // namespace com::brenk::merge_game

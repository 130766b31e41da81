#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Knows what the energy shop has to give.
class EnergyShopManager : public SerializedManager<EnergyShopManager> {
public:
    bool IsEnergyTutorialComplete() const;

    FIELDS_OF(SerializedManager<EnergyShopManager>)
};

}  // namespace com::brenk::merge_game

#include "game/shop/energy/EnergyShopManager.h"

namespace com::brenk::merge_game {

bool EnergyShopManager::IsEnergyTutorialComplete() const {
    return NotBuiltYet("EnergyShopManager::IsEnergyTutorialComplete"), false;
}

}  // namespace com::brenk::merge_game

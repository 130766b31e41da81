#include "game/shop/energy/EnergyShopManager.h"

namespace com::brenk::merge_game {

bool EnergyShopManager::IsEnergyTutorialComplete() const {
    return NotBuiltYet("EnergyShopManager::IsEnergyTutorialComplete"), false;
}

bool EnergyShopManager::IsCurruntSpinCollected() const {
    return NotBuiltYet("EnergyShopManager::IsCurruntSpinCollected"), false;
}

std::vector<merge_game::SpinActiveTimeData> EnergyShopManager::SpinActiveTimeData() const {
    return NotBuiltYet("EnergyShopManager::SpinActiveTimeData"), std::vector<merge_game::SpinActiveTimeData>();
}

}  // namespace com::brenk::merge_game

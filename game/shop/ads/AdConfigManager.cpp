#include "game/shop/ads/AdConfigManager.h"

namespace com::brenk::merge_game {

bool AdConfigManager::IsAdAvailableOnBuilding(TimeSpan) const {
    NotBuiltYet("AdConfigManager::IsAdAvailableOnBuilding");
    return false;
}

int AdConfigManager::GetBuildingSubtractTime(TimeSpan) const {
    NotBuiltYet("AdConfigManager::GetBuildingSubtractTime");
    return -1;
}

}  // namespace com::brenk::merge_game

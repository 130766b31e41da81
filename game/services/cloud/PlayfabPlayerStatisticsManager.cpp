#include "game/services/cloud/PlayfabPlayerStatisticsManager.h"

namespace com::brenk::merge_game {

void PlayfabPlayerStatisticsManager::AddPlayerState(const std::string&, int) {
    NotBuiltYet("PlayfabPlayerStatisticsManager::AddPlayerState");
}

}  // namespace com::brenk::merge_game

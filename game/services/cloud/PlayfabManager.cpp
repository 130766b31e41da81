#include "game/services/cloud/PlayfabManager.h"

namespace com::brenk::merge_game {

void PlayfabManager::SaveData(const std::string&, const std::string&) { NotBuiltYet("PlayfabManager::SaveData"); }

void PlayfabManager::SaveBubbleData(const std::string&, const std::vector<FieldMap>&) {
    NotBuiltYet("PlayfabManager::SaveBubbleData");
}

}  // namespace com::brenk::merge_game

#include "game/services/cloud/PlayfabManager.h"

namespace com::brenk::merge_game {

void PlayfabManager::SaveData(const std::string&, const std::string&) { NotBuiltYet("PlayfabManager::SaveData"); }

void PlayfabManager::SaveBubbleData(const std::string&, const std::vector<FieldMap>&) {
    NotBuiltYet("PlayfabManager::SaveBubbleData");
}

void PlayfabManager::SaveTutorialDataToPlayfab() { NotBuiltYet("PlayfabManager::SaveTutorialDataToPlayfab"); }

void PlayfabManager::ForceSaveLocalDataToServer() { NotBuiltYet("PlayfabManager::ForceSaveLocalDataToServer"); }

void PlayfabManager::SetNullDataToPlayfab(Callback) { NotBuiltYet("PlayfabManager::SetNullDataToPlayfab"); }

}  // namespace com::brenk::merge_game

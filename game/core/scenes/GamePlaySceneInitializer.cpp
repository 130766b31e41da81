/*
 * Initialises the energy as the scene starts and reports itself ready before it asks the loading
 * view, if there is one, to hide.
 */
#include "game/core/scenes/GamePlaySceneInitializer.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"

namespace com::brenk::merge_game {

REGISTER(GamePlaySceneInitializer)

void GamePlaySceneInitializer::OnStarted() {
    DataManager::Energy().Init();
    isInit = true;
    if (auto* loading = ResourceManager::Instance->GetLoadingView()) loading->Hide();
}

}  // namespace com::brenk::merge_game

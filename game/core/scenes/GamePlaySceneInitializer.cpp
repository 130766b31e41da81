#include "game/core/scenes/GamePlaySceneInitializer.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"

namespace com::brenk::merge_game {

REGISTER(GamePlaySceneInitializer)

void GamePlaySceneInitializer::OnStarted() {
    if (DataManager::Instance) DataManager::Energy().Init();
    if (auto* islands = ItemRewardseparateHelper::Instance.Get()) islands->SetNotification();
    isInit = true;
    auto* catalogue = ResourceManager::Instance.Get();
    if (auto* loading = catalogue ? catalogue->GetLoadingView() : nullptr) loading->Hide();
}

}  // namespace com::brenk::merge_game

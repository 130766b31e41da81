#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(GameplayUIManager)

void GameplayUIManager::OnCreated() {
    UIManager::OnCreated();
    BaseView::ForgetOpenViews();
}

void GameplayUIManager::SetStopUIInteraction(bool stop) {
    stopUIInteraction = stop;
    if (!stop) BaseView::ShowPendingViewOnInterActionStart();
}

}  // namespace com::brenk::merge_game

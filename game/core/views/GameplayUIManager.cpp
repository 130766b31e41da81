#include "game/core/views/GameplayUIManager.h"

#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

REGISTER(GameplayUIManager)

void GameplayUIManager::OnCreated() {
    UIManager::OnCreated();
    BaseView::ForgetOpenViews();
    BaseItemPopup::LastOpenPopup = nullptr;
}

void GameplayUIManager::SetStopUIInteraction(bool stop) {
    stopUIInteraction = stop;
    if (!stop) BaseView::ShowPendingViewOnInterActionStart();
}

}  // namespace com::brenk::merge_game

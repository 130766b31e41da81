#include "game/core/scenes/SceneLoadingView.h"

namespace com::brenk::merge_game {

REGISTER(SceneLoadingView)
REGISTER(InGameLoadingView)

void InGameLoadingView::Show(const std::string& message) {
    loadingText->text = message;
    Show();
}

}  // namespace com::brenk::merge_game

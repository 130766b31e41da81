/*
 * Sets the covering view's message before opening it, and lets other code raise and lift it
 * through static calls, which do nothing where the view isn't found.
 */
#include "game/core/scenes/SceneLoadingView.h"

#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(SceneLoadingView)
REGISTER(InGameLoadingView)

void InGameLoadingView::Show(const std::string& message) {
    loadingText->text = message;
    Show();
}

// Takes a term to translate, whereas `Show` takes the finished text.
void InGameLoadingView::Cover(const std::string& term) {
    if (auto* overlay = GlobalUIManager::Find<InGameLoadingView>())
        overlay->Show(MergeLocalization::GetTranslate(term));
}

void InGameLoadingView::Uncover() {
    if (auto* overlay = GlobalUIManager::Find<InGameLoadingView>()) overlay->Hide();
}

}  // namespace com::brenk::merge_game

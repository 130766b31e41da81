#include "game/core/views/WindowFrame.h"

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

REGISTER(WindowFrame)

void WindowFrame::Close() {
    if (auto* window = object.GetAbove<BaseView>()) window->Hide();
}

void WindowFrame::TapBeside() {
    if (auto* window = object.GetAbove<BaseView>()) window->OnBackgroundClick();
}

}  // namespace com::brenk::merge_game

#include "game/core/ui/LargerInHighWindow.h"

namespace com::brenk::merge_game {

REGISTER(LargerInHighWindow)

void LargerInHighWindow::OnFrame() {
    if (fitted != Around()) Fit();
}

void LargerInHighWindow::Fit() {
    fitted = Around();
    if (fitted.x <= 0) return;  // it has yet to get its place
    const float scale = std::clamp(fitted.y / fitted.x, 1.f, most);
    Rect::Of(object)->SetSize(fitted / scale);
    object.SetLocalScale(vec3(scale));
}

}  // namespace com::brenk::merge_game

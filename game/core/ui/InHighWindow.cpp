#include "game/core/ui/InHighWindow.h"

#include "engine/pictures/Screen.h"

namespace com::brenk::merge_game {

REGISTER(InHighWindow)

void InHighWindow::OnCreated() { OnFrame(); }

void InHighWindow::OnFrame() {
    const vec2 window = Screen::Size();
    if (isHigh != (window.y > window.x)) Change();
}

void InHighWindow::Change() {
    isHigh = !isHigh;
    Rect& rect = *Rect::Of(object);
    const vec2 min = rect.AnchorMin(), max = rect.AnchorMax(), place = rect.Position(), whole = rect.Size();
    rect.SetAnchors(anchorMin.value_or(min), anchorMax.value_or(max));
    if (anchorMin) anchorMin = min;
    if (anchorMax) anchorMax = max;
    if (size) rect.SetSize(*size), size = whole;
    if (position) rect.SetPosition(*position), position = place;
}

}  // namespace com::brenk::merge_game

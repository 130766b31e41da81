/*
 * Exchanges the Rect's layout for the stored one each time the window turns from wide to high or
 * back. The optionals hold whichever values are not in use, so the next Change brings them back;
 * an empty one leaves its part alone.
 */
#include "game/core/ui/InHighWindow.h"

#include "engine/pictures/Screen.h"

namespace com::brenk::merge_game {

REGISTER(InHighWindow)

void InHighWindow::OnCreated() { OnFrame(); }

void InHighWindow::OnFrame() {
    const vec2 window = Screen::Size();
    // A square window counts as wide.
    if (isHigh != (window.y > window.x)) Change();
}

void InHighWindow::Change() {
    isHigh = !isHigh;
    Rect& rect = *Rect::Of(object);
    // Measured before the anchors move, as Span depends on them. The size is kept as what goes
    // beyond the anchors: 500 wide with a span of 400 is stored as 100.
    const vec2 place = rect.Position(), beyond = rect.Size() - Span();
    const vec2 min = rect.AnchorMin(), max = rect.AnchorMax();
    rect.SetAnchors(anchorMin.value_or(min), anchorMax.value_or(max));
    if (anchorMin) anchorMin = min;
    if (anchorMax) anchorMax = max;
    // Span is that of the new anchors by now.
    if (size) rect.SetSize(Span() + *size), size = beyond;
    if (position) rect.SetPosition(*position), position = place;
    if (scale) object.SetLocalScale(std::exchange(*scale, object.LocalScale()));
    if (!cell && !columns) return;
    auto& grid = *object.Get<LayoutGroup>();
    if (cell) std::swap(*cell, grid.cell);
    if (columns) std::swap(*columns, grid.columns);
    grid.Change();
}

vec2 InHighWindow::Span() const {
    const Rect& rect = *Rect::Of(object);
    return (rect.AnchorMax() - rect.AnchorMin()) * Rect::Of(*object.Parent())->Size();
}

}  // namespace com::brenk::merge_game

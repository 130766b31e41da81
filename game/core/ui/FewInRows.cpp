/*
 * Looks in each frame for the column count that draws the active children largest within the
 * parent, and changes the grid only when the result differs from the last one. Zero columns stand
 * for the scrolling layout.
 */
#include "game/core/ui/FewInRows.h"

namespace com::brenk::merge_game {

REGISTER(FewInRows)

void FewInRows::OnFrame() {
    const vec2 window = Rect::Of(*object.Parent())->Size();
    const Look best = BestLook(window);
    // Done before the early return, because the window can change its size while columns and scale
    // stay the same.
    if (best.columns > 0) Rect::Of(object)->SetSize(window / best.scale);
    if (std::exchange(look, best) == best) return;
    auto& grid = object.Need<LayoutGroup>();
    grid.columns = best.columns;
    grid.fitsWidth = best.columns == 0;
    grid.align.point = best.columns > 0 ? vec2(0.5f, 1) : vec2(0, 1);
    grid.Change();
    object.SetLocalScale({best.scale, best.scale, 1});
    if (best.columns == 0) Rect::Of(object)->SetHeight(window.y);
}

FewInRows::Look FewInRows::BestLook(vec2 window) const {
    const auto& grid = object.Need<LayoutGroup>();
    const vec2 around(grid.padding.x + grid.padding.z, grid.padding.y + grid.padding.w);
    const int things = int(std::ranges::count_if(object.Children(), &GameObject::IsActive));
    Look best;
    for (int columns = 1; columns <= things; ++columns) {
        // Rows are rounded up: 7 things in 3 columns take 3 rows.
        const vec2 cells(columns, (things + columns - 1) / columns);
        // There is one gap fewer than cells, hence one spacing is taken off: 3 cells of 100 with
        // gaps of 10 need 320, plus the padding.
        const vec2 fitting = window / (cells * (grid.cell + grid.spacing) - grid.spacing + around);
        const float scale = std::min({fitting.x, fitting.y, largest});
        // Since best starts at a scale of 1, nothing that would have to shrink is taken. A tie
        // keeps the fewer columns.
        if (scale > best.scale || (scale == 1 && best.columns == 0)) best = {columns, scale};
    }
    return best;
}

}  // namespace com::brenk::merge_game

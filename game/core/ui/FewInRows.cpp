#include "game/core/ui/FewInRows.h"

namespace com::brenk::merge_game {

REGISTER(FewInRows)

void FewInRows::OnFrame() {
    auto& grid = object.Need<LayoutGroup>();
    const vec2 around(grid.padding.x + grid.padding.z, grid.padding.y + grid.padding.w);
    const vec2 seen = Rect::Of(*object.Parent())->Size() - around;
    const glm::ivec2 room((seen + grid.spacing) / (grid.cell + grid.spacing));
    const auto things = std::ranges::count_if(object.Children(), &GameObject::IsActive);
    const int columns = things <= room.x * room.y ? room.x : 0;
    if (std::exchange(grid.columns, columns) != columns) grid.Change();
}

}  // namespace com::brenk::merge_game

/*
 * Gives each cell of the area on the same object a tile, picked by the cell's place on the board.
 */
#include "game/board/land/AreaGround.h"

#include "game/board/cells/Area.h"

namespace com::brenk::merge_game {

REGISTER(AreaGround)
REGISTER(Mound)

const Picture& Ground::TileAt(vec3 place) const {
    static const Picture kNone;
    const auto [x, z] = PlaceOnBoard(place);
    // With two tiles, place (1, 2) takes tile 1 and (2, 2) takes tile 0.
    return tiles.empty() ? kNone : tiles[size_t(std::abs(x + z)) % tiles.size()];
}

void AreaGround::OnCreated() {
    const auto* area = object.Get<Area>();
    if (!area || !ground || ground->tiles.empty()) return;
    for (auto& cell : area->Cells()) cell->ShowTile(ground->TileAt(cell->Position()));
}

}  // namespace com::brenk::merge_game

#include "game/board/land/AreaGround.h"

#include "game/board/cells/Area.h"

namespace com::brenk::merge_game {

REGISTER(AreaGround)
REGISTER(Mound)

void AreaGround::OnCreated() {
    const auto* area = object.Get<Area>();
    if (!area || !ground || ground->tiles.empty()) return;
    for (auto& cell : area->Cells()) {
        const auto [x, z] = PlaceOnBoard(cell->Position());
        cell->ShowTile(ground->tiles[size_t(std::abs(x + z)) % ground->tiles.size()]);
    }
}

}  // namespace com::brenk::merge_game

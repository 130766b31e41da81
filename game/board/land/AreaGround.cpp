#include "game/board/land/AreaGround.h"

#include "game/board/cells/Area.h"

namespace com::brenk::merge_game {

REGISTER(AreaGround)
REGISTER(Mound)

void AreaGround::OnCreated() {
    const auto* area = object.Get<Area>();
    if (!area || !ground || ground->tiles.empty()) return;
    for (auto& cell : area->Cells()) {
        const vec3 at = cell->Position();
        const int turn = std::abs(int(std::lround(at.x + at.z)));
        cell->ShowTile(ground->tiles[size_t(turn) % ground->tiles.size()]);
    }
}

}  // namespace com::brenk::merge_game

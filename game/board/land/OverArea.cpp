/*
 * Puts its object `height` over the area above it, once, when it is created.
 */
#include "game/board/land/OverArea.h"

#include "game/board/cells/Area.h"

namespace com::brenk::merge_game {

REGISTER(OverArea)

void OverArea::OnCreated() {
    if (auto* area = object.GetAbove<Area>()) object.SetPosition(area->Position() + vec3(0, height, 0));
}

}  // namespace com::brenk::merge_game

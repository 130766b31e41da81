/*
 * Trails the shovel towards the given place, shifted by its offset.
 */
#include "game/board/removal/Shovel.h"

namespace com::brenk::merge_game {

REGISTER(Shovel)

void Shovel::SyncPosition(vec3 target) { object.SetPosition(Follow(object.Position(), target + positionOffSet, 10)); }

}  // namespace com::brenk::merge_game

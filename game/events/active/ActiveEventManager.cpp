#include "game/events/active/ActiveEventManager.h"

namespace com::brenk::merge_game {

void ActiveEventManager::AddPoint(vec3, int, int) { NotBuiltYet("ActiveEventManager::AddPoint"); }

}  // namespace com::brenk::merge_game

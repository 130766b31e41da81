#include "game/board/effects/RuntimeSortHandler.h"

namespace com::brenk::merge_game {

void RuntimeSortHandler::Arrange(vec3) { NotBuiltYet("RuntimeSortHandler::Arrange"); }

}  // namespace com::brenk::merge_game

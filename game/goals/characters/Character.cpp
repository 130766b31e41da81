#include "game/goals/characters/Character.h"

#include "game/board/cells/BaseCell.h"

namespace com::brenk::merge_game {

REGISTER(Character)

}  // namespace com::brenk::merge_game

#include "game/meta/board/MetaCell.h"

namespace com::brenk::merge_game {

REGISTER(MetaCell)

}  // namespace com::brenk::merge_game

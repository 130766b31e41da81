#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(GlobalUIManager)

}  // namespace com::brenk::merge_game

#include "game/board/rewards/DecorationManager.h"

namespace com::brenk::merge_game {

bool DecorationManager::IsDecorationItem(int) const {
    return NotBuiltYet("DecorationManager::IsDecorationItem"), false;
}

}  // namespace com::brenk::merge_game

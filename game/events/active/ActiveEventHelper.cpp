#include "game/events/active/ActiveEventHelper.h"

namespace com::brenk::merge_game {

bool ActiveEventHelper::IsActiveSceneAvailable(const std::string&) const {
    return NotBuiltYet("ActiveEventHelper::IsActiveSceneAvailable"), false;
}

}  // namespace com::brenk::merge_game

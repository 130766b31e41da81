#include "game/events/active/ActiveEventDiscoveryManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventDiscoveryManager)

}  // namespace com::brenk::merge_game

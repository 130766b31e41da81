#include "game/events/timed/boosters/BoosterEventButton.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventButton)

}  // namespace com::brenk::merge_game

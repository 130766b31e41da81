#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/events/timed/EventBehaviourType.h"

namespace com::brenk::merge_game {

// What timed events call a deed; nothing: none gives points for it. Where it took energy, that decides how many.
std::vector<EventBehaviourType> BehavioursOf(Doing what);

}  // namespace com::brenk::merge_game

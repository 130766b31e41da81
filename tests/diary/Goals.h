#pragma once

#include <string>
#include <vector>

#include "game/events/road/RoadProgress.h"

namespace goals {

constexpr float kNear = 0.8f;  // of a goal that one doesn't like to leave now

// Something that a player looks forward to, and how much of it will be done when the next session begins.
struct Goal {
    std::string name;
    float share = 0;
    bool IsNear() const { return share >= kNear; }
};

// The road of the live event on whose isle one plays; null elsewhere.
const com::brenk::merge_game::RoadProgress* Road();

// All that are open, the closest first: the next level or step of the road, land, heroes, the castle and its stars,
// wishes, the tasks and the present of today, and what is built for the first time. What only waits to be merged,
// harvested or eaten is none: there is always something of that.
std::vector<Goal> Open(engine::DateTime next);

}  // namespace goals

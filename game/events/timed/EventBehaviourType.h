#pragma once

namespace com::brenk::merge_game {

// What timed events give points for.
enum class EventBehaviourType { MergeObject = 2, MergeChest = 5 };

}  // namespace com::brenk::merge_game

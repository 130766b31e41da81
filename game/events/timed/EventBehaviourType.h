#pragma once

namespace com::brenk::merge_game {

// What timed events give points for.
enum class EventBehaviourType {
    BuilderUseEvent = 0,
    OpenOrMergeChest = 1,
    MergeObject = 2,
    DigResourceEvent = 3,
    OpenChest = 4,
    MergeChest = 5
};

}  // namespace com::brenk::merge_game

#include "game/events/timed/EventPoints.h"

namespace com::brenk::merge_game {

std::vector<EventBehaviourType> BehavioursOf(Doing what) {
    switch (what) {
        case Doing::Make:
            return {EventBehaviourType::MergeChest, EventBehaviourType::MergeObject};
        case Doing::Build:
        case Doing::BuildUp:
            return {EventBehaviourType::BuilderUseEvent};
        case Doing::OpenChest:
            return {EventBehaviourType::OpenChest};
        case Doing::OpenSack:
            return {EventBehaviourType::OpenOrMergeChest};
        case Doing::Dig:
        case Doing::DigMine:
        case Doing::DigUpCrop:
        case Doing::Craft:
            return {EventBehaviourType::DigResourceEvent};
        default:
            return {};
    }
}

}  // namespace com::brenk::merge_game

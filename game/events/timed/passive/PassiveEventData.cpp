/*
 * Picks the list of road steps that fits the player's kind of road.
 */
#include "game/events/timed/passive/PassiveEventData.h"

namespace com::brenk::merge_game {

Road PassiveEventData::RoadFor(RewardRoadType type) const {
    const auto& others = type == RewardRoadType::WithSeasonalAndMeta ? metaAndSeasonalEventRewardConfigs
                         : type == RewardRoadType::WithMeta          ? metaEventRewardConfigs
                                                                     : eventRewardConfigs;
    // The plain road is the base in any case; a special list that isn't set leaves it as it is.
    return others ? WithOthers(*eventRewardConfigs, *others) : *eventRewardConfigs;
}

}  // namespace com::brenk::merge_game

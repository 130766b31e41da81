#include "game/events/timed/passive/PassiveEventData.h"

namespace com::brenk::merge_game {

const Road& PassiveEventData::RoadFor(RewardRoadType type) const {
    const auto& special = type == RewardRoadType::WithSeasonalAndMeta ? metaAndSeasonalEventRewardConfigs
                          : type == RewardRoadType::WithMeta          ? metaEventRewardConfigs
                                                                      : eventRewardConfigs;
    return special ? *special : *eventRewardConfigs;
}

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/rewards/RewardConfig.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Keeps the rewards that belong to the other island until the player goes there.
class ItemRewardseparateHelper : public SerializedManager<ItemRewardseparateHelper> {
public:
    bool IsMetaGameItem(int itemId) const;
    void GiveAllRewardToOtherGameScene(std::vector<RewardConfig> rewards);

    FIELDS_OF(SerializedManager<ItemRewardseparateHelper>)
};

}  // namespace com::brenk::merge_game

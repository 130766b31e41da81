#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// What is in a basket. Its things are for home.
struct ActiveEventOfferRewardConfig {
    OrderedMap<Counted, int> amounts;
    Rewards things;
    FIELDS(amounts, things)
};

// An isle's baskets: one for who has done enough quests there, and one for money.
struct ActiveEventOfferDataConfig {
    int totalQuest = 0;
    ActiveEventOfferRewardConfig freeReward;
    ActiveEventOfferRewardConfig purchaseReward;
    std::string productId;
    FIELDS(totalQuest, freeReward, purchaseReward, productId)
};

}  // namespace com::brenk::merge_game

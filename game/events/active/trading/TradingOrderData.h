#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// So many of a thing, which somebody wants or gives.
struct Order {
    int itemID = -1;
    int level = 0;
    int numberOfOrder = 1;
    FIELDS(itemID, level, numberOfOrder)
};

// One trade.
struct OrderDataConfig {
    std::vector<Order> acceptOrder;
    std::vector<Order> rewardOrders;
    FIELDS(acceptOrder, rewardOrders)
};

// The trades of one hut. After the last one it goes on from an earlier one, for ever.
struct TradingOrderData {
    std::vector<OrderDataConfig> orderDataConfigs;
    int onAllOrderCompleteOrderIndex = 0;
    FIELDS(orderDataConfigs, onAllOrderCompleteOrderIndex)

    int Valid(int index) const {
        return index >= 0 && index < int(orderDataConfigs.size()) ? index : onAllOrderCompleteOrderIndex;
    }
};

}  // namespace com::brenk::merge_game

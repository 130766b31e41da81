#pragma once

#include "game/core/time/Countdown.h"
#include "game/shop/market/MarketTabType.h"

namespace com::brenk::merge_game {

// What a slot sells until the market has new things, and how often that was bought.
struct MarketSlotSaveDataConfig {
    int buyCount = 0;
    int itemId = -1;
    int itemLevel = -1;
    FIELDS(buyCount, itemId, itemLevel)
};

// What is remembered of a market.
struct MarketDataConfig {
    Countdown endTime;                                                                   // then there are new things
    OrderedMap<MarketTabType, OrderedMap<int, MarketSlotSaveDataConfig>> sloatSaveData;  // by slot, once it was seen
    FIELDS(endTime, sloatSaveData)
};

}  // namespace com::brenk::merge_game

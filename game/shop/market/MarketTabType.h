#pragma once

namespace com::brenk::merge_game {

// The shelves of a market. Which of them a board has depends on what is sold there.
enum class MarketTabType {
    Coin = 0,
    Ingredients = 1,
    Houses = 2,
    Special = 3,
    Eventitem = 4,
    MetaItem = 5,
    BoosterShop = 6
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

enum class MarketTabType { Coin = 0, Ingredients = 1, BoosterShop = 6 };

// Where coins buy things for the board.
class MarketView : public BaseView {
public:
    void Show(MarketTabType tab);

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

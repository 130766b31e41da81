#pragma once

#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {

// The market of a live event's isle.
class ActiveEventMarketManager : public MarketManager {
public:
    FIELDS_OF(MarketManager)

protected:
    bool IsSold(const MarketGoods& goods) const override;
    void TellOfPurchase(const MarketGoods& sold) const override;
    void TellOfReset() const override {}
};

}  // namespace com::brenk::merge_game

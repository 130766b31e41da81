#pragma once

#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {

// Ada's market on the second island.
class MetaMarketManager : public MarketManager {
public:
    FIELDS_OF(MarketManager)

protected:
    bool IsSold(const MarketGoods& goods) const override;
    void TellOfPurchase(const MarketGoods& sold) const override;
    void TellOfReset() const override;
};

}  // namespace com::brenk::merge_game

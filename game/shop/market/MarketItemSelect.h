#pragma once

#include "game/shop/market/MarketDataConfig.h"

namespace com::brenk::merge_game {

// Says what a slot sells, and for how much. `saved` is what it has sold since the market last had new things; none, if
// nobody has seen it since then.
class MarketBaseItemSelectConfig {
public:
    using Saved = const MarketSlotSaveDataConfig*;

    virtual ~MarketBaseItemSelectConfig() = default;

    virtual int GetItemID(Saved) const { return -1; }  // -1: nothing
    int GetItemLevel(Saved saved) const;
    virtual int GetCoinValue(int itemId, int level) const;
    virtual int GetGemValue(int level) const { return (void)level, purchaseGemsAmount; }
    virtual bool IsFixSlot() const { return false; }  // also sells what the player doesn't know yet

    FIELDS(levels, purchaseCoinAmount, purchaseGemsAmount)

protected:
    static int AnyOf(const std::vector<int>& some);  // -1 of none

private:
    std::vector<int> levels;  // one of them is drawn
    int purchaseCoinAmount = 0;
    int purchaseGemsAmount = 0;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/shop/market/MarketDataConfig.h"

namespace com::brenk::merge_game {

// Says what a slot sells, and for how much. `saved` is what it has sold since the market last had new things; none, if
// nobody has seen it since then. What is drawn stays as long as the player needs it.
class MarketBaseItemSelectConfig {
public:
    using Saved = const MarketSlotSaveDataConfig*;

    virtual ~MarketBaseItemSelectConfig() = default;

    virtual int GetItemID(Saved) const { return -1; }  // -1: nothing
    int GetItemLevel(int itemId, Saved saved) const;
    virtual int GetCoinValue(int itemId, int level) const;
    virtual int GetGemValue(int level) const { return (void)level, purchaseGemsAmount; }
    virtual bool IsFixSlot() const { return false; }  // also sells what the player doesn't know yet

    FIELDS(levels, purchaseCoinAmount, purchaseGemsAmount)

protected:
    int AnyOf(std::vector<int> chains, Saved saved) const;  // -1: none that the player needs

private:
    std::vector<int> LevelsOf(int itemId) const;  // those of `levels` that the player needs

    std::vector<int> levels;  // one of them is drawn
    int purchaseCoinAmount = 0;
    int purchaseGemsAmount = 0;
};

}  // namespace com::brenk::merge_game

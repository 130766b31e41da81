#pragma once

#include "game/core/currencies/Counted.h"
#include "game/shop/market/MarketItemSelect.h"

namespace com::brenk::merge_game {

// So many coins for so many gems.
struct MarketCoinSlotConfig {
    int coinCount = 0;
    int gemsForBuyPack = 0;
    std::string lableText;  // a term
    Picture iconImage;
    FIELDS(coinCount, gemsForBuyPack, lableText, iconImage)
};

// All packs of coins; every market has the same ones.
struct MarketCoinPacks {
    std::vector<MarketCoinSlotConfig> packs;
    FIELDS(packs)
};

// A place on a shelf: what it sells, to whom and how often.
struct MarketItemSlotConfig {
    int id = 0;
    std::shared_ptr<MarketBaseItemSelectConfig> marketBaseItemSelectConfig =
        std::make_shared<MarketBaseItemSelectConfig>();
    int unlockLevel = 0;            // of the player, counted from 0
    std::optional<int> untilLevel;  // from it on something else is sold
    int numOfQuantity = 1;
    int limit = 1;             // purchases until there are new things
    bool isChestSlot = false;  // its chest can be looked into
    bool isForWish = false;    // only sold while a wish asks for what is made of it
    std::string infoText;      // a term
    FIELDS(id, marketBaseItemSelectConfig, unlockLevel, untilLevel, numOfQuantity, limit, isChestSlot, isForWish,
           infoText)
};

// All that a market has.
struct MarketTabData {
    std::shared_ptr<MarketCoinPacks> marketCoinSlotData = std::make_shared<MarketCoinPacks>();
    OrderedMap<MarketTabType, std::vector<std::shared_ptr<MarketItemSlotConfig>>> marketItemSlotData;
    FIELDS(marketCoinSlotData, marketItemSlotData)
};

// What things for castles cost in coins, by chain and level, and pieces of a season in gems, by level.
struct MarketHousesPurchaseValues {
    OrderedMap<int, OrderedMap<int, int>> marketHousesPurchaseValues;
    OrderedMap<int, int> SeasonalEventPeacePurchaseValue;

    int GetPurchaseAmount(int castleId, int castleItemLevel) const {
        constexpr int kUnlessSaid = 100;
        return marketHousesPurchaseValues.Get(castleId).Get(castleItemLevel, kUnlessSaid);
    }

    int GetSeasonalEventtPurchaseValue(int level) const {
        constexpr int kUnlessSaid = 99;
        return SeasonalEventPeacePurchaseValue.Get(level, kUnlessSaid);
    }

    FIELDS(marketHousesPurchaseValues, SeasonalEventPeacePurchaseValue)
};

// What a slot sells now. It carries all that a purchase needs, so that a player gets what he saw when he agreed to it.
struct MarketGoods {
    MarketTabType tab = MarketTabType::Coin;
    std::shared_ptr<const MarketItemSlotConfig> slot;
    int itemId = -1;
    int level = -1;
    int bought = 0;          // since there were new things
    int restock = 0;         // with which restocking it came
    bool isPresent = false;  // costs nothing, whatever its price

    int Coins() const { return slot->marketBaseItemSelectConfig->GetCoinValue(itemId, level); }
    int Gems() const { return slot->marketBaseItemSelectConfig->GetGemValue(level); }
    Counted Currency() const { return Coins() > 0 ? Counted::Coins : Counted::Gems; }
    int Price() const { return Coins() > 0 ? Coins() : Gems(); }
    bool IsFree() const { return isPresent || (Coins() <= 0 && Gems() <= 0); }
    bool IsSoldOut() const { return bought >= slot->limit; }
    bool IsFreeChest() const { return slot->isChestSlot && !isPresent && IsFree(); }
};

}  // namespace com::brenk::merge_game

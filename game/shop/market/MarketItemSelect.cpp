#include "game/shop/market/MarketItemSelect.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {

namespace {

int AnyOf(const std::vector<int>& some) { return some.empty() ? -1 : Random::Pick(some); }

int OfCastles(int (CastleAndMineHelper::*which)() const) {
    return CastleAndMineHelper::Instance ? Ask(which) : ItemIDConstant::None;
}

}  // namespace

int MarketBaseItemSelectConfig::GetItemLevel(Saved saved) const {
    return saved && !levels.empty() ? saved->itemLevel : AnyOf(levels);
}

int MarketBaseItemSelectConfig::GetCoinValue(int, int) const { return purchaseCoinAmount; }

namespace {

// Always the same.
class MarketFixItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved) const override { return itemId; }
    bool IsFixSlot() const override { return true; }
    FIELDS_OF(MarketBaseItemSelectConfig, itemId)

private:
    int itemId = -1;
};

// One of several.
class MarketRandomItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved saved) const override { return saved && !itemIds.empty() ? saved->itemId : AnyOf(itemIds); }
    FIELDS_OF(MarketBaseItemSelectConfig, itemIds)

private:
    std::vector<int> itemIds;
};

// Something for a castle. It costs what castles are worth.
class MarketCastleItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetCoinValue(int itemId, int level) const override {
        return Ask(&MarketManager::GetPurchaseAmount, itemId, level);
    }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

// For one that stands.
class MarketBuiledCastleItemSelectConfig : public MarketCastleItemSelectConfig {
public:
    int GetItemID(Saved saved) const override {
        const auto built = Ask(&CastleAndMineHelper::GetBuildedCastleItemIds);
        return saved && !built.empty() ? saved->itemId : AnyOf(built);
    }
    FIELDS_OF(MarketCastleItemSelectConfig)
};

// For the one that is being built now.
class MarketCurrentCastleItemSelectConfig : public MarketCastleItemSelectConfig {
public:
    int GetItemID(Saved) const override { return OfCastles(&CastleAndMineHelper::GetCurrentCastleItemId); }
    FIELDS_OF(MarketCastleItemSelectConfig)
};

// The chest with things for that one.
class MarketCurrentCastleChestItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved) const override { return OfCastles(&CastleAndMineHelper::GetCurrentCastleChestID); }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

// A piece of the hero who comes next.
class MarketOnGoingCharacterItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved) const override { return CharacterManager::GetOnGoingCharacterItem(); }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

// Something of the season that runs, also when the market last had new things in another one.
template <int (SeasonalEventManager::*Chain)() const> class OfSeason : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved) const override {
        const auto* seasons = SeasonalEventManager::Instance.Get();
        return seasons ? (seasons->*Chain)() : ItemIDConstant::None;
    }
    bool IsFixSlot() const override { return true; }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

using SeasonalEventChestItemSelectConfig = OfSeason<&SeasonalEventManager::GetSeasonalEvenChestItemId>;
using SeasonalEventFreeChestConfig = OfSeason<&SeasonalEventManager::GetSeasonalEventFreeChestItem>;

// A piece, whose price is that of its level.
class SeasonalEventItemBuyConfig : public OfSeason<&SeasonalEventManager::GetSeasonalEventItemId> {
public:
    int GetGemValue(int level) const override { return Ask(&MarketManager::GetSeasonalEventtPurchaseValue, level); }
    FIELDS_OF(OfSeason)
};

}  // namespace

REGISTER_KIND(SeasonalEventChestItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(SeasonalEventFreeChestConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(SeasonalEventItemBuyConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketFixItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketRandomItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketBuiledCastleItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketCurrentCastleItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketCurrentCastleChestItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketOnGoingCharacterItemSelectConfig, MarketBaseItemSelectConfig)

}  // namespace com::brenk::merge_game

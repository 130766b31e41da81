#include "game/shop/market/MarketItemSelect.h"

#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

int MarketBaseItemSelectConfig::AnyOf(const std::vector<int>& some) { return some.empty() ? -1 : Random::Pick(some); }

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

// A piece of the hero who comes next.
class MarketOnGoingCharacterItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved) const override { return CharacterManager::GetOnGoingCharacterItem(); }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

}  // namespace

REGISTER_KIND(MarketFixItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketRandomItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketOnGoingCharacterItemSelectConfig, MarketBaseItemSelectConfig)

}  // namespace com::brenk::merge_game

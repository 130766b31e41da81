/*
 * Chooses the chain and the level that a market slot sells. GetItemID picks the chain, each kind
 * in its own way, and GetItemLevel then picks one of the configured levels for it. Levels, and the
 * chains of the random kind, are first narrowed to what IsNeeded allows and then go through
 * DrawnFrom, which prefers the saved choice. A result of -1 means that nothing is left to sell.
 */
#include "game/shop/market/MarketItemSelect.h"

#include "game/goals/characters/CharacterManager.h"
#include "game/shop/market/Demand.h"

namespace com::brenk::merge_game {

namespace {
// `before`, as long as it is among `some`; else a new draw.
int DrawnFrom(const std::vector<int>& some, int before) {
    // With {2, 3, 4} and 3 saved, the answer stays 3. Once 3 is no longer needed, the draw is
    // between 2 and 4. A slot without a saved choice comes with -1 and gets a new draw.
    if (Contains(some, before)) return before;
    return some.empty() ? -1 : Random::Pick(some);
}
}  // namespace

std::vector<int> MarketBaseItemSelectConfig::LevelsOf(int itemId) const {
    std::vector<int> needed = levels;
    // Works on a copy, because need changes with the player while the configured levels must stay
    // complete.
    std::erase_if(needed, [=](int level) { return !IsNeeded(itemId, level); });
    return needed;
}

int MarketBaseItemSelectConfig::GetItemLevel(int itemId, Saved saved) const {
    return DrawnFrom(LevelsOf(itemId), saved ? saved->itemLevel : -1);
}

int MarketBaseItemSelectConfig::AnyOf(std::vector<int> chains, Saved saved) const {
    // A chain stays only if at least one of its levels is needed, so that GetItemLevel finds a
    // level for whichever chain is drawn.
    std::erase_if(chains, [this](int chain) { return LevelsOf(chain).empty(); });
    return DrawnFrom(chains, saved ? saved->itemId : -1);
}

int MarketBaseItemSelectConfig::GetCoinValue(int, int) const { return purchaseCoinAmount; }

namespace {

// Always something of the same chain.
class MarketFixItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    // Only the chain is fixed; its level is still drawn from those the player needs.
    int GetItemID(Saved) const override { return itemId; }
    bool IsFixSlot() const override { return true; }
    FIELDS_OF(MarketBaseItemSelectConfig, itemId)

private:
    int itemId = -1;
};

// Something of one of several chains.
class MarketRandomItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved saved) const override { return AnyOf(itemIds, saved); }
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

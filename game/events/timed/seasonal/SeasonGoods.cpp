#include "game/core/catalogue/ItemIDConstant.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/shop/market/MarketItemSelect.h"
#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {
namespace {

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

REGISTER_KIND(SeasonalEventChestItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(SeasonalEventFreeChestConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(SeasonalEventItemBuyConfig, MarketBaseItemSelectConfig)

}  // namespace
}  // namespace com::brenk::merge_game

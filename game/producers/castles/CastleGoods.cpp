#include "game/core/catalogue/ItemIDConstant.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/shop/market/MarketItemSelect.h"
#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {
namespace {

int OfCastles(int (CastleAndMineHelper::*which)() const) {
    return CastleAndMineHelper::Instance ? Ask(which) : ItemIDConstant::None;
}

// Something for a castle. It costs what castles are worth.
class MarketCastleItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetCoinValue(int itemId, int level) const override {
        return Ask(&MarketManager::GetPurchaseAmount, itemId, level);
    }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

// Something for a castle that stands.
class MarketBuiledCastleItemSelectConfig : public MarketCastleItemSelectConfig {
public:
    int GetItemID(Saved saved) const override {
        return AnyOf(Ask(&CastleAndMineHelper::GetBuildedCastleItemIds), saved);
    }
    FIELDS_OF(MarketCastleItemSelectConfig)
};

// Something for the castle that is being built now.
class MarketCurrentCastleItemSelectConfig : public MarketCastleItemSelectConfig {
public:
    int GetItemID(Saved) const override { return OfCastles(&CastleAndMineHelper::GetCurrentCastleItemId); }
    FIELDS_OF(MarketCastleItemSelectConfig)
};

// The chest with things for the castle that is being built now.
class MarketCurrentCastleChestItemSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved) const override { return OfCastles(&CastleAndMineHelper::GetCurrentCastleChestID); }
    FIELDS_OF(MarketBaseItemSelectConfig)
};

REGISTER_KIND(MarketBuiledCastleItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketCurrentCastleItemSelectConfig, MarketBaseItemSelectConfig)
REGISTER_KIND(MarketCurrentCastleChestItemSelectConfig, MarketBaseItemSelectConfig)

}  // namespace
}  // namespace com::brenk::merge_game

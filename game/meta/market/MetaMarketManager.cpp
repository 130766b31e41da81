#include "game/meta/market/MetaMarketManager.h"

#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaMarketManager)

// Ada's free chest is hidden until a lesson has told of it.
bool MetaMarketManager::IsSold(const MarketGoods& goods) const {
    return MarketManager::IsSold(goods) && (!goods.IsFreeChest() || IsFreeChestReady());
}

void MetaMarketManager::TellOfPurchase(const MarketGoods& sold) const {
    Tell(&AnalyticsEventManager::ZovuruRizuvev_MarketPurchase, sold.itemId, sold.level);
}

void MetaMarketManager::TellOfReset() const { Tell(&AnalyticsEventManager::ZovuruRizuvev_MarketGemPurchase); }

}  // namespace com::brenk::merge_game

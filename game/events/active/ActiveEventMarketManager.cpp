/*
 * Narrows what the market sells while the isle is closing, and reports a purchase both as an event
 * count and with its item and level.
 */
#include "game/events/active/ActiveEventMarketManager.h"

#include "game/core/realm/ClosedForGood.h"
#include "game/events/active/ActiveEventAnalyticEventHelper.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventMarketManager)

bool ActiveEventMarketManager::IsSold(const MarketGoods& goods) const {
    // The base market's refusal always stands. When the isle is closing, goods with a price drop
    // out and free ones remain.
    return MarketManager::IsSold(goods) && (goods.IsFree() || !IsIsleClosing());
}

void ActiveEventMarketManager::TellOfPurchase(const MarketGoods& sold) const {
    Tell(&ActiveEventAnalyticEventHelper::UniqeDataEvent, ActiveEventUniqeDataType::Market);
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_MarketData, Ask(&ActiveEventManager::GetEventName), sold.itemId,
         sold.level);
}

}  // namespace com::brenk::merge_game

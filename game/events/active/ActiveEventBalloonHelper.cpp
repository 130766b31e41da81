/*
 * Stores the balloons' record under the event's own save key and reports a balloon sale.
 * DataSaveKey needs a living EventDataManager.
 */
#include "game/events/active/ActiveEventBalloonHelper.h"

#include "game/events/active/ActiveEventAnalyticEventHelper.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventBalloonHelper)

std::string ActiveEventBalloonHelper::DataSaveKey() const {
    return EventDataManager::Instance->DataSaveKey() + "balloonsdata";
}

// One sale makes three reports: the item and its level, the purchase under the event's name, and
// the count of balloon purchases.
void ActiveEventBalloonHelper::TellOfSale(int itemId, int level) const {
    Tell(&AnalyticsEventManager::LogEvent_IAPBalloonData, itemId, level, "Success");
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_IAP, Ask(&ActiveEventManager::GetEventName), "Balloon IAP");
    Tell(&ActiveEventAnalyticEventHelper::UniqeDataEvent, ActiveEventUniqeDataType::Balloon_purchase);
}

}  // namespace com::brenk::merge_game

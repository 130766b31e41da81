/*
 * Works out what it costs to finish early and reports a speed-up that was paid for. The time left
 * first becomes a number of gems; a running GoldenTimer then turns that number into coins.
 */
#include "game/board/timers/FinishPrice.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/text/ExtensionClass.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

FinishPrice FinishPrice::Of(TimeSpan left, bool canBeFree) {
    const int gems = canBeFree && IsFree(left) ? 0 : ExtensionClass::GetGemsCount(left);
    const auto* golden = BoosterEventManager::Running<GoldenTimer>();
    // With 12 gems at 5 coins per gem the price is 60 coins; 0 gems stay 0, so free remains free
    // in either currency.
    return golden ? FinishPrice{Counted::Coins, gems * golden->coinValuePerGems} : FinishPrice{Counted::Gems, gems};
}

void TellSpeedUp(const BaseItem& item, TimeSpan left, const std::string& label) {
    // False keeps a payment made within the last 30 seconds from being reported as 0.
    const FinishPrice price = FinishPrice::Of(left, false);
    const auto note = price.in == Counted::Coins ? &AnalyticsEventManager::BoosterEvent_GoldenTimer
                                                 : &AnalyticsEventManager::LogEvent_GemSpeedup;
    Tell(note, item.MyItemID(), item.Level(), price.amount, label);
    if (price.in == Counted::Gems)
        Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Gems_spent_speed_up", "Aud_Gems_spent_speed_up___");
}

}  // namespace com::brenk::merge_game

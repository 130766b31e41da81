#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

bool SeasonalEventManager::IsSeasonalEventRunning() const {
    return NotBuiltYet("SeasonalEventManager::IsSeasonalEventRunning"), false;
}

bool SeasonalEventManager::IsGoldenTicketBuy() const {
    return NotBuiltYet("SeasonalEventManager::IsGoldenTicketBuy"), false;
}

void SeasonalEventManager::RegisterOnSeasonalEventPassBuyOrNot(CallbackWith<bool, bool>) {
    NotBuiltYet("SeasonalEventManager::RegisterOnSeasonalEventPassBuyOrNot");
}

void SeasonalEventManager::RemoveOnSeasonalEventPassBuyOrNot(const CallbackWith<bool, bool>&) {
    NotBuiltYet("SeasonalEventManager::RemoveOnSeasonalEventPassBuyOrNot");
}

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The seasonal event and its premium pass.
class SeasonalEventManager : public Manager<SeasonalEventManager> {
public:
    // Whether the main scene needn't wait for it any longer.
    static bool IsReady() { return true; }

    bool IsSeasonalEventRunning() const;
    bool IsGoldenTicketBuy() const;
    void RegisterOnSeasonalEventPassBuyOrNot(CallbackWith<bool, bool> callback);
    void RemoveOnSeasonalEventPassBuyOrNot(const CallbackWith<bool, bool>& callback);

    FIELDS_OF(Manager<SeasonalEventManager>)
};

}  // namespace com::brenk::merge_game

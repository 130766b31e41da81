#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// What players do on an isle that is worth a number of its own.
enum class ActiveEventUniqeDataType {
    Energy_Ads = 0,
    Chest_Ads = 1,
    Market = 2,
    Chest_Gems = 3,
    Chest_Coins = 4,
    Balloon_purchase = 5,
    Energy_350 = 6,
    Energy_700 = 7,
    Energy_1050 = 8
};

// Counts for the makers what is done and spent on a live event's isle. What a run has cost in all is told when it is
// over, wherever the player is then.
class ActiveEventAnalyticEventHelper : public Manager<ActiveEventAnalyticEventHelper> {
public:
    void UniqeDataEvent(ActiveEventUniqeDataType type);
    void ActiveEventEnergyBuyUniqueData(int coins);

    // Reports that a run is over and what the player has spent in it, and forgets these sums. `TellEndIfSpent` does so
    // only if there are any: otherwise the player may never have been there.
    static void TellEnd(const std::string& eventId, const std::string& eventName);
    static void TellEndIfSpent(const std::string& eventId, const std::string& eventName);

    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<ActiveEventAnalyticEventHelper>)

private:
    static std::string TotalsKey(const std::string& eventId) { return eventId + "EventTotalCurruncySpend"; }

    void OnEnergySpend(int amount, vec3) { CountSpent("ActiveEvent_Energy", amount); }
    void OnCoinSpend(int amount, vec3) { CountSpent("ActiveEvent_Coin", amount); }
    void OnGemsSpend(int amount, vec3) { CountSpent("ActiveEvent_Gem", amount); }
    void CountSpent(const std::string& what, int amount);
};

}  // namespace com::brenk::merge_game

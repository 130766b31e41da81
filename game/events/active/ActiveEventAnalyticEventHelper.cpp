/*
 * Counts what a player does and spends during a live event and reports it to analytics. Spending
 * callbacks feed CountSpent, which keeps running totals in the player's preferences under a key
 * made for the event. TellEnd reads them by event id alone, so it needs no EventDataManager, sends
 * them and deletes them. Counts of single actions take another path: they are saved with the
 * isle's own data and reported at once.
 */
#include "game/events/active/ActiveEventAnalyticEventHelper.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventAnalyticEventHelper)

namespace {
using Tally = OrderedMap<std::string, int>;
// Saved counts are found by this text, so changing it would start them anew.
constexpr const char* UNIQUE_DATA_KEY = "UniqueDataKey";

Tally TotalsOf(const std::string& key) {
    Tally totals;
    FromText(PlayerPrefbsHelper::GetString(key, ""), totals);
    return totals;
}

}  // namespace

void ActiveEventAnalyticEventHelper::OnStarted() {
    EventDataManager::EventEnergy().RegisterOnCurrencySpendEvent(
        {this, &ActiveEventAnalyticEventHelper::OnEnergySpend});
    DataManager::Coin().RegisterOnCurrencySpendEvent({this, &ActiveEventAnalyticEventHelper::OnCoinSpend});
    DataManager::Gems().RegisterOnCurrencySpendEvent({this, &ActiveEventAnalyticEventHelper::OnGemsSpend});
}

// Coins and gems outlive the isle.
void ActiveEventAnalyticEventHelper::OnDestroyed() {
    Manager::OnDestroyed();
    // The data manager may already be gone when this is destroyed, and then there is nothing to
    // unregister from.
    if (!DataManager::Instance) return;
    DataManager::Coin().RemoveOnCurrencySpendEvent({this, &ActiveEventAnalyticEventHelper::OnCoinSpend});
    DataManager::Gems().RemoveOnCurrencySpendEvent({this, &ActiveEventAnalyticEventHelper::OnGemsSpend});
}

// --- What is done ---

void ActiveEventAnalyticEventHelper::UniqeDataEvent(ActiveEventUniqeDataType type) {
    auto& isle = *EventDataManager::Instance;
    OrderedMap<ActiveEventUniqeDataType, int> counts;
    counts = isle.GetOtherData<decltype(counts)>(UNIQUE_DATA_KEY).value_or(counts);
    // Counts up before saving and sending, so the first time is reported as 1.
    const int count = ++counts[type];
    isle.SaveOtherData(UNIQUE_DATA_KEY, counts);
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_UniqueData, Ask(&ActiveEventManager::GetEventName),
         detail::WriteKey(type), count);
}

void ActiveEventAnalyticEventHelper::ActiveEventEnergyBuyUniqueData(int coins) {
    // Only these exact prices are counted; 400 coins, say, match none and report nothing.
    if (coins == 350) UniqeDataEvent(ActiveEventUniqeDataType::Energy_350);
    if (coins == 700) UniqeDataEvent(ActiveEventUniqeDataType::Energy_700);
    if (coins == 1050) UniqeDataEvent(ActiveEventUniqeDataType::Energy_1050);
}

// --- What is spent ---

void ActiveEventAnalyticEventHelper::CountSpent(const std::string& what, int amount) {
    // TellEnd looks the totals up by event id, so DataSaveKey has to give the same text or they
    // won't be found.
    const std::string key = TotalsKey(EventDataManager::Instance->DataSaveKey());
    Tally totals = TotalsOf(key);
    totals[what] += amount;
    // Writes the whole tally back after each spending: 120 stored and 30 spent become 150, and the
    // other sums stay as they were.
    PlayerPrefbsHelper::SetString(key, ToText(totals));
}

void ActiveEventAnalyticEventHelper::TellEndIfSpent(const std::string& eventId, const std::string& eventName) {
    // For an event that ends without a closing of its own. TellEnd deletes the totals, which keeps
    // a later call from reporting the end again.
    if (!TotalsOf(TotalsKey(eventId)).empty()) TellEnd(eventId, eventName);
}

void ActiveEventAnalyticEventHelper::TellEnd(const std::string& eventId, const std::string& eventName) {
    struct Sum {
        const char *key, *word, *parameter;
        int step;
    };
    // Each `key` must match the name under which CountSpent added the amount; otherwise that sum
    // is reported as 0.
    static constexpr Sum kSums[] = {{"ActiveEvent_Energy", "Energy", "enerygRange", 200},
                                    {"ActiveEvent_Coin", "Coin", "coinRange", 350},
                                    {"ActiveEvent_Gem", "Gem", "gemRange", 50}};
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_StartEnd, eventName, "End");
    const Tally totals = TotalsOf(TotalsKey(eventId));
    // Sends all three sums, even those on which nothing was spent.
    for (const Sum& sum : kSums)
        Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_TotalCurrencySpend, eventName, sum.word, sum.parameter,
             AnalyticsEventManager::Range(totals.Get(sum.key, 0), sum.step));
    // Comes last, once the totals are read and sent, so that they aren't counted into another
    // report.
    PlayerPrefbsHelper::DeleteKey(TotalsKey(eventId));
}

}  // namespace com::brenk::merge_game

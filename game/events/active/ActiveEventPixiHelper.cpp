#include "game/events/active/ActiveEventPixiHelper.h"

#include "game/core/time/TimeManager.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/ads/AdManager.h"
#include "game/shop/pixies/AdPixi.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventPixiHelper)

// --- Waves ---

float ActiveEventPixiHelper::SendWave() {
    if (!IsAnyFlying() && !Ask(&TutorialManager::IsTutorialRunning)) {
        Start(Send(pixiPrefab, Random::Range(minPixiCount, maxPixiCount), [this] { return GetDataAccoringLevel(); }));
        if (IsFilmLeft()) Start(Send(adPixiPrefab, 1, [this] { return GetAdDataAccoringLevel(); }));
    }
    return SecondsToFirstWave();
}

template <class Table> Table ActiveEventPixiHelper::ForOpenLand(const OrderedMap<int, Table>& tables) {
    const auto& open = EventDataManager::EventPlayerData().OpenLand();
    const auto highest = std::ranges::max_element(open);
    return tables.Get(highest == open.end() ? 0 : *highest, tables.Get(0));
}

Rewards ActiveEventPixiHelper::GetDataAccoringLevel() const {
    const auto table = ForOpenLand(pixiReward);
    return table ? table->GetRewards() : Rewards();
}

// --- Films ---

Rewards ActiveEventPixiHelper::GetAdDataAccoringLevel() const {
    const EventAdPixiRewardData data = ForOpenLand(filmPresents);
    Rewards presents = data.itemIdAndLevelConfigs;
    if (data.energy > 0) presents.insert(presents.begin(), AdPixi::Energy(data.energy));
    return presents;
}

std::string ActiveEventPixiHelper::CountKey() const {
    return EventDataManager::Instance->DataSaveKey() + "adPixiPerDay";
}
std::string ActiveEventPixiHelper::EndKey() const {
    return EventDataManager::Instance->DataSaveKey() + "adPixiResetTimerKey";
}

bool ActiveEventPixiHelper::IsFilmLeft() const {
    auto& isle = *EventDataManager::Instance;
    const bool isNewDay = isle.GetOtherData<Countdown>(EndKey()).IsOver();
    const int today = isNewDay ? 0 : isle.GetOtherData<int>(CountKey());
    return !filmPresents.empty() && adPixiPerSession < maxAdPixiPerSession && today < maxAdPixiPerDay &&
           Ask(&AdManager::IsRewardVideoAvailable);
}

void ActiveEventPixiHelper::WatchedAd(const RewardConfig& taken) {
    auto& isle = *EventDataManager::Instance;
    ++adPixiPerSession;
    if (isle.GetOtherData<Countdown>(EndKey()).IsOver()) {
        isle.SaveOtherData(EndKey(), Countdown(TimeManager::Now() + TimeSpan::Hours(resetHourForAdPixi)));
        isle.SaveOtherData(CountKey(), 0);
    }
    isle.SaveOtherData(CountKey(), isle.GetOtherData<int>(CountKey()) + 1);
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_AdsData, Ask(&ActiveEventManager::GetEventName), "EventAdPixi",
         taken.itemID, taken.level);
}

}  // namespace com::brenk::merge_game

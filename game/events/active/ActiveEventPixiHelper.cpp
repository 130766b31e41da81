/*
 * Sends pixies over an isle with presents that depend on the land opened there, and adds one with
 * a film while films are left. Film counts are kept under the event's save key.
 */
#include "game/events/active/ActiveEventPixiHelper.h"

#include "game/core/views/Lessons.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/pixies/AdPixi.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventPixiHelper)

void ActiveEventPixiHelper::OnStarted() {
    // Both keys are set before the base class starts, so that it finds the event's own film count
    // and reset time.
    films.countKey = EventDataManager::Instance->DataSaveKey() + "adPixiPerDay";
    films.endKey = EventDataManager::Instance->DataSaveKey() + "adPixiResetTimerKey";
    PixiHelper::OnStarted();
}

// --- Waves ---

float ActiveEventPixiHelper::SendWave() {
    // While pixies fly or a lesson runs the wave is skipped, yet the same wait is returned.
    if (!IsAnyFlying() && !isLessonRunning()) {
        Start(Send(pixiPrefab, Random::Range(minPixiCount, maxPixiCount), [this] { return GetDataAccoringLevel(); }));
        const Rewards presents = GetAdDataAccoringLevel();
        if (!presents.empty() && films.IsAnyLeft()) Start(Send(adPixiPrefab, 1, [=] { return presents; }));
    }
    return SecondsToFirstWave();
}

// Takes the table of the highest open land. With lands 1 and 3 open that is table 3, or table 0 if
// 3 has none. With no land open it is table 0 as well.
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
    // Energy goes to the front of the presents, and an amount of 0 adds none.
    if (data.energy > 0) presents.insert(presents.begin(), AdPixi::Energy(data.energy));
    return presents;
}

void ActiveEventPixiHelper::WatchedAd(const RewardConfig& taken) {
    films.Count();
    // Energy is reported by its level, other presents by name.
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_AdsData, Ask(&ActiveEventManager::GetEventName), "EventAdPixi",
         AdPixi::IsEnergy(taken) ? Text(taken.level) : taken.GetRewardName());
}

}  // namespace com::brenk::merge_game

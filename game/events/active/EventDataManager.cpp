#include "game/events/active/EventDataManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/shop/store/PaidPresent.h"

namespace com::brenk::merge_game {

REGISTER(EventDataManager)

namespace {

// A run's number ends its key, and begins with it all other keys of that run.
bool IsOfRunBefore(const std::string& run, const std::string& key) {
    const size_t digits = run.find_last_not_of("0123456789") + 1;
    const int number = key.compare(0, digits, run, 0, digits) == 0 ? std::atoi(key.c_str() + digits) : 0;
    return number > 0 && number < std::atoi(run.c_str() + digits);
}

// What is left of those before goes once the player has set out for the next one: what he took home, and what he has
// paid for, lies elsewhere.
void ForgetRunsBefore(const std::string& run) {
    for (const std::string& key : Settings::Keys())
        if (IsOfRunBefore(run, key)) PlayerPrefbsHelper::DeleteKey(key);
}

bool IsRunOver(const std::string& run) {
    return std::ranges::any_of(ActiveEventHelper::Instance->Destinations().activeEvents, [&](const auto& event) {
        return event->dataSaveKey == run ? !event->IsAddToCurrentEventData() : IsOfRunBefore(event->dataSaveKey, run);
    });
}
const bool kClosesIsles = isClosedForGood.Is(&IsRunOver);

}  // namespace

void EventDataManager::OnCreated() {
    Manager::OnCreated();
    if (const auto event =
            ActiveEventHelper::Instance->Destinations().GetActiveEventRemoteAssetData(SceneManager::CurrentScene()))
        dataSaveKey = event->dataSaveKey;
    ForgetRunsBefore(dataSaveKey);
    visit.emplace(*this);
    LoadPlayerData(eventPlayer);
    eventEnergy->key = dataSaveKey + "EventEnergykey";
    eventEnergy->Init();
    Tell(&CrossSceneNotificationManager::WatchEnergy, SceneManager::CurrentScene(), *eventEnergy);
    OnLoadingDone();
}

void EventDataManager::OnDestroyed() {
    eventEnergy->OnDestroyed();
    Manager::OnDestroyed();
}

}  // namespace com::brenk::merge_game

#include "game/events/active/EventDataManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(EventDataManager)

namespace {

// A run's number ends its key, and begins with it all other keys of that run. What is left of those before goes once
// the player has set out for the next one: what he took home, and what he has paid for, lies elsewhere.
void ForgetRunsBefore(const std::string& run) {
    const size_t digits = run.find_last_not_of("0123456789") + 1;
    const auto numberOf = [&](const std::string& key) {
        return key.compare(0, digits, run, 0, digits) == 0 ? std::atoi(key.c_str() + digits) : 0;
    };
    for (const std::string& key : Settings::Keys())
        if (numberOf(key) > 0 && numberOf(key) < numberOf(run)) PlayerPrefbsHelper::DeleteKey(key);
}

}  // namespace

void EventDataManager::OnCreated() {
    Manager::OnCreated();
    if (const auto event =
            ActiveEventHelper::Instance->Destinations().GetActiveEventRemoteAssetData(SceneManager::CurrentScene()))
        dataSaveKey = event->dataSaveKey;
    ForgetRunsBefore(dataSaveKey);
    visit.emplace(*this);
    FromText(PlayerPrefbsHelper::GetString(dataSaveKey, ""), eventPlayer);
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

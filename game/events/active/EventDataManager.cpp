#include "game/events/active/EventDataManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(EventDataManager)

void EventDataManager::OnCreated() {
    Manager::OnCreated();
    if (const auto event =
            ActiveEventHelper::Instance->Destinations().GetActiveEventRemoteAssetData(SceneManager::CurrentScene()))
        dataSaveKey = event->dataSaveKey;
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

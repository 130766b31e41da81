/*
 * Binds the record and the energy of a live event's isle to the run that is on. OnCreated takes
 * the run's key and energy from the event of the current scene, then loads the record, and starts
 * the energy under a key made from the run's.
 */
#include "game/events/active/EventDataManager.h"

#include "game/core/realm/ClosedForGood.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(EventDataManager)

namespace {

// A key that no active event reports as over or closed gives false, so an unknown run counts as
// still going.
bool IsRunOver(const std::string& run) {
    return std::ranges::any_of(ActiveEventHelper::Instance->Destinations().activeEvents, [&](const auto& event) {
        return event->dataSaveKey == run ? event->IsOver() : event->IsClosed(run);
    });
}
const bool kClosesIsles = isClosedForGood.Is(&IsRunOver);

}  // namespace

void EventDataManager::OnCreated() {
    Manager::OnCreated();
    if (const auto event =
            ActiveEventHelper::Instance->Destinations().GetActiveEventRemoteAssetData(SceneManager::CurrentScene())) {
        dataSaveKey = event->dataSaveKey;
        eventEnergy = event->eventEnergy;
    }
    visit.emplace(*this);
    LoadPlayerData(eventPlayer);
    SavePlayerData();  // shows that the player was here: so he may come back in the last hours
    eventEnergy->key = ActiveEventRemoteAssetData::EnergyKey(dataSaveKey);
    eventEnergy->Init();
    Tell(&CrossSceneNotificationManager::WatchEnergy, SceneManager::CurrentScene(), *eventEnergy);
    OnLoadingDone();
}

void EventDataManager::OnDestroyed() {
    eventEnergy->OnDestroyed();
    Manager::OnDestroyed();
}

}  // namespace com::brenk::merge_game

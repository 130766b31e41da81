/*
 * Hands each planned run to the event that owns its scene, and finds events by scene. Lookups go
 * through `HasScene`, so any chapter's scene leads to its event.
 */
#include "game/events/active/ActiveEventRemoteDataConfig.h"

#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

void ActiveEventRemoteDataConfig::Init() {
    using Plan = std::vector<ActiveEventFireBaseRemoteDataConfig>;
    // The default is an empty plan. Runs whose scene belongs to no event are passed over.
    for (const auto& run : FirebaseRemoteConfig::GetRemoteData("ActiveEvent", Plan()))
        if (const auto event = GetActiveEventRemoteAssetData(run.sceneName)) event->Init(run);
}

std::shared_ptr<ActiveEventRemoteAssetData> ActiveEventRemoteDataConfig::GetActiveEventRemoteAssetData(
    const std::string& sceneName) const {
    const auto event = std::ranges::find_if(activeEvents, [&](auto& one) { return one->HasScene(sceneName); });
    return event == activeEvents.end() ? nullptr : *event;
}

std::string ActiveEventRemoteDataConfig::PlaceOf(const std::string& sceneName) const {
    const auto event = GetActiveEventRemoteAssetData(sceneName);
    // A scene of no event is its own place.
    return event ? event->FirstScene() : sceneName;
}

}  // namespace com::brenk::merge_game

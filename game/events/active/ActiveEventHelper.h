#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/active/ActiveEventRemoteDataConfig.h"

namespace com::brenk::merge_game {

// Knows the places that one can travel to, and takes the player from scene to scene. When he comes back after hours, it
// starts the game anew.
class ActiveEventHelper : public Manager<ActiveEventHelper> {
public:
    // Does nothing while a travel is under way. Who travels to an event's scene names the event.
    void Travel(const std::string& sceneName, std::shared_ptr<ActiveEventRemoteAssetData> event = {});
    bool IsActiveSceneAvailable(const std::string& sceneName) const;
    const ActiveEventRemoteDataConfig& Destinations() const { return *activeEventRemoteDataConfig; }
    void ReadPlan() { activeEventRemoteDataConfig->Init(); }  // when the events take place

    void OnCreated() override;

    bool CanActiveEventStart() const { return Destinations().isEventStart; }

    FIELDS_OF(Manager<ActiveEventHelper>)

private:
    void UpdateLastLoadedScene();
    void KeepDestinations(std::shared_ptr<ActiveEventRemoteDataConfig> config);
    void Leave(const std::string& sceneName);
    Routine Unload(std::string sceneName);
    void Enter(const std::string& sceneName);
    void Arrive();
    void OfferMainGame();  // the way is barred
    void OnAway(bool isPaused, TimeSpan away);
    void OnFocus(bool isHere);

    std::shared_ptr<ActiveEventRemoteDataConfig> activeEventRemoteDataConfig;
    bool isTravelling = false;
    std::optional<DateTime> leftAt;  // for another program's window
};

}  // namespace com::brenk::merge_game

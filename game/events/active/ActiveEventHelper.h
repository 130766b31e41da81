#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/active/ActiveEventRemoteDataConfig.h"

namespace com::brenk::merge_game {

// Knows the places that one can travel to, and takes the player from scene to scene.
class ActiveEventHelper : public Manager<ActiveEventHelper> {
public:
    void Travel(const std::string& sceneName);  // does nothing while a travel is under way
    bool IsActiveSceneAvailable(const std::string& sceneName) const;
    const ActiveEventRemoteDataConfig& Destinations() const { return *activeEventRemoteDataConfig; }

    void OnCreated() override;

    FIELDS_OF(Manager<ActiveEventHelper>)

private:
    void KeepDestinations(std::shared_ptr<ActiveEventRemoteDataConfig> config);
    void Leave(const std::string& sceneName);
    void LoadItems(const std::string& sceneName);
    void Enter(const std::string& sceneName);
    void Arrive();
    void OfferMainGame();  // the way is barred

    std::shared_ptr<ActiveEventRemoteDataConfig> activeEventRemoteDataConfig;
    bool isTravelling = false;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Watches the connection to the network.
class InternetManager : public Manager<InternetManager> {
public:
    // Calls back once, when the network is there. Until then the player is asked to try again.
    void CheckNetConnection(Callback onInternetRestore);
    static void WhenThere(Callback then);    // the same; a game that doesn't watch the network goes on at once
    static void AskToRetry(Callback retry);  // says that the network is gone
    bool IsReachableToNetwork() const;
    void StartInternetCheckingInRepeat();  // once the game is played

    void OnStarted() override;

    FIELDS_OF(Manager<InternetManager>, netCheckURL, internetCheckingInterval)

private:
    void CheckInternetConnection(Callback onThere, Callback retry);
    void CheckAtStart();
    void CheckOnceMore();

    std::string netCheckURL;
    float internetCheckingInterval = 30;  // seconds
};

}  // namespace com::brenk::merge_game

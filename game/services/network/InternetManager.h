#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Watches the connection to the network.
class InternetManager : public Manager<InternetManager> {
public:
    void StartInternetCheckingInRepeat();

    FIELDS_OF(Manager<InternetManager>)
};

}  // namespace com::brenk::merge_game

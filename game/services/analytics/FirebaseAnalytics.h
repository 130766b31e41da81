#pragma once

#include "game/Game.h"
#include "outside/Reports.h"

namespace com::brenk::merge_game {

// Hands events with their parameters to the first of the two analytics services.
class FirebaseAnalytics : public Component {
public:
    bool isInit = false;  // until then all events are dropped

    void Init();
    void LogEventWithParameters(const std::string& name, const outside::Texts& parameters);

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game

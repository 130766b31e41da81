#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Where one of the flights of `VFXView` ends: a button into which things fly, once it can be seen. Of several the first
// one counts.
class FlightEnd : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, flight)

private:
    std::string flight;  // "discoveryItemAnimation"
};

}  // namespace com::brenk::merge_game

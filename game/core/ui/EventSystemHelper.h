#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Switches all input off and on, and knows whether the finger is over the UI.
class EventSystemHelper : public Manager<EventSystemHelper> {
public:
    static void SetIntractable(bool intractable);
    static bool IsPointerOverUIObject();

    FIELDS_OF(Manager<EventSystemHelper>)
};

}  // namespace com::brenk::merge_game

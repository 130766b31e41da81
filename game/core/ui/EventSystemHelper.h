#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Switches all input off and on, and knows whether the finger is over the UI.
class EventSystemHelper : public Manager<EventSystemHelper> {
public:
    static void SetIntractable(bool intractable);
    static void TakeHands(int by);  // 1 takes the player's hands, -1 gives them back; until then input is off
    static bool IsPointerOverUIObject();

    FIELDS_OF(Manager<EventSystemHelper>)

private:
    static void Apply();

    static inline bool isOn = true;
    static inline int handsTaken = 0;
};

}  // namespace com::brenk::merge_game

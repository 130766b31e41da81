#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Reports what went wrong.
class FirebaseCrashlytics : public Component {
public:
    void Init();

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game

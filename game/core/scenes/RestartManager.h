#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Takes the whole game down and starts it again, from a small scene that outlives the others.
class RestartManager : public Component {
public:
    void OnCreated() override;

    FIELDS_OF(Component)

private:
    Routine Restart();
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Draws each of its cast once, too pale to be seen, while a scene begins. What is drawn for the first time takes a
// moment, which would be felt amid the play.
class Rehearsal : public Component {
public:
    std::vector<Template> cast;

    void OnStarted() override { Start(Play()); }

    FIELDS_OF(Component, cast)

private:
    Routine Play();
};

}  // namespace com::brenk::merge_game

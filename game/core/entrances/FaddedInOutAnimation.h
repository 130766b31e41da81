#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A panel that fades out of the way while something else needs the room, and back in.
class FaddedInOutAnimation : public Component {
public:
    void FaddedIn() { fade.Restart(Fade(true)); }
    void FaddedOut() { fade.Restart(Fade(false)); }

    FIELDS_OF(Component, canvasGroup)
    OPERATIONS(FaddedIn, FaddedOut)

private:
    Routine Fade(bool isIn);

    Ref<Group> canvasGroup;
    RoutineRun fade;
};

}  // namespace com::brenk::merge_game

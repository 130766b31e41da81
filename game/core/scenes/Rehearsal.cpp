/*
 * Copies each template in turn, keeps the copy for a frame, destroys it, and finally destroys its
 * own object.
 */
#include "game/core/scenes/Rehearsal.h"

namespace com::brenk::merge_game {

REGISTER(Rehearsal)

Routine Rehearsal::Play() {
    for (const Template& one : cast) {
        GameObject& shown = one.Copy(&object);
        co_await NextFrame();
        shown.Destroy();
    }
    object.Destroy();
}

}  // namespace com::brenk::merge_game

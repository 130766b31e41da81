/*
 * Starts the sound and both punches, sized by `strength`, before it tells whoever listens on
 * `tapped`.
 */
#include "game/board/land/Wobble.h"

namespace com::brenk::merge_game {

REGISTER(Wobble)

void Wobble::OnTap() {
    Sounds::Play(sound);
    PunchScale(this, vec3(0.14f, -0.16f, 0) * strength, 0.55f, 4, 0.7f);
    PunchRotation(this, {0, 0, 7 * strength}, 0.6f, 4);
    tapped();
}

}  // namespace com::brenk::merge_game

/*
 * Moves an object along a closed chain of points, blending local positions by a curve.
 */
#include "game/presentation/spare/MoveAtPointAnimatiom.h"

namespace com::brenk::merge_game {

REGISTER(MoveAtPointAnimatiom)

Routine MoveAtPointAnimatiom::Play() {
    // Three points give the legs 0-1, 1-2 and 2-0. Without points no leg would wait, so looping
    // also requires some.
    do {
        for (size_t i = 0; i < Positions.size(); ++i) {
            const auto from = Positions[i], to = Positions[(i + 1) % Positions.size()];
            co_await Progress(time, [=, this](float p) {
                ObjectToAnimate->SetLocalPosition(Blend(from->LocalPosition(), to->LocalPosition(), moveCurve(p)));
            });
        }
    } while (isLooping && !Positions.empty());
}

}  // namespace com::brenk::merge_game

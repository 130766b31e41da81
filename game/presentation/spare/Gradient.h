#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game::Util {

// Gradients between gradients.
struct Gradient {
    using Colors = engine::Gradient;

    static Colors Lerp(const Colors& a, const Colors& b, float t) { return Lerp(a, b, t, true, true); }
    static Colors LerpNoAlpha(const Colors& a, const Colors& b, float t) { return Lerp(a, b, t, true, false); }
    static Colors LerpNoColor(const Colors& a, const Colors& b, float t) { return Lerp(a, b, t, false, true); }

private:
    // The result has keys where the colours or the opacity of the two have theirs.
    static Colors Lerp(const Colors& a, const Colors& b, float t, bool atColors, bool atAlphas);
};

}  // namespace com::brenk::merge_game::Util

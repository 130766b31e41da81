/*
 * Blends two gradients by sampling both at the key times of the chosen kinds, each time once.
 */
#include "game/presentation/spare/Gradient.h"

namespace com::brenk::merge_game::Util {

Gradient::Colors Gradient::Lerp(const Colors& a, const Colors& b, float t, bool atColors, bool atAlphas) {
    std::vector<float> times;
    const auto collect = [&times](const auto& keys) {
        for (const auto& key : keys) AddOnce(times, key.time);
    };
    if (atColors) collect(a.Colors()), collect(b.Colors());
    if (atAlphas) collect(a.Alphas()), collect(b.Alphas());

    std::vector<Colors::ColorKey> colors;
    std::vector<Colors::AlphaKey> alphas;
    // Keys at 0 and 1 in one and at 0 and 0.5 in the other give three samples. Each yields a
    // colour key and an alpha key, whichever kind the time came from.
    for (float time : times) {
        const Color color = Blend(a(time), b(time), t);
        colors.push_back({time, color});
        alphas.push_back({time, color.a});
    }
    return Colors(std::move(colors), std::move(alphas));
}

}  // namespace com::brenk::merge_game::Util

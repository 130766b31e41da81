#include "engine/pictures/Ramp.h"

#include <cmath>

#include "engine/pictures/making/Bitmap.h"
#include "engine/pictures/making/Pages.h"

namespace engine {

// While the player zooms, the row is drawn anew whenever it needs about a tenth more pixels, or a tenth fewer.
const Spot& Ramp::Row(float pixelsPerUnit) const {
    constexpr float kTenth = 1.1f, kMost = 2000;
    constexpr int kHeight = 3, kSamples = 4;
    const float wanted = std::clamp((to - from) * pixelsPerUnit, kTenth, kMost);
    const int width = int(std::pow(kTenth, std::ceil(std::log(wanted) / std::log(kTenth))));
    if (row && !row->isGone && pixels == width) return *row;
    pixels = width;

    const float step = (to - from) / float(width);
    Bitmap drawn(width, kHeight);
    for (int x = 0; x < width; ++x) {
        glm::vec4 mean(0);
        for (int i = 0; i < kSamples; ++i) {
            const Color color = colorAt(from + step * (float(x) + (float(i) + 0.5f) / kSamples));
            mean += glm::vec4(color.r, color.g, color.b, 1) * color.a / float(kSamples);
        }
        for (int y = 0; y < kHeight; ++y) drawn.At(x, y) = mean;
    }
    row = Pages::Put({width, kHeight, {}, drawn.ToBytes()});
    return *row;
}

}  // namespace engine

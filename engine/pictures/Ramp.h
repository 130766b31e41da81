#pragma once

#include <functional>
#include <memory>

#include "engine/pictures/Color.h"

namespace engine {

struct Spot;

// Colours one after another, to fill areas with: each corner of an area says how far along it lies. So a whole shore,
// with all its lines, is one area. The lines are as sharp as the window, however near one looks.
class Ramp {
public:
    Ramp(float from, float to, std::function<Color(float along)> colorAt)
        : from(from), to(to), colorAt(std::move(colorAt)) {}

private:
    friend class Painter;
    const Spot& Row(float pixelsPerUnit) const;

    float from, to;
    std::function<Color(float)> colorAt;
    mutable std::shared_ptr<Spot> row;  // as it was drawn last, and for how many pixels
    mutable int pixels = 0;
};

}  // namespace engine

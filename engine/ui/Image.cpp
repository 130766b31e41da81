/*
 * Draws a picture or a plain area by working out which share of it is seen and which box it takes
 * up, then combining the two.
 */
#include "engine/ui/Image.h"

#include <algorithm>

namespace engine {

REGISTER(Image)

void Image::Draw(Painter& painter, const Flat& on, float alpha) {
    const Box seen = Filled();
    if (seen.min == seen.max) return;
    const Box whole = Shown();
    // `seen` holds shares of the box, not lengths: a quarter filled from the left, a box from x
    // 100 to 300 is drawn from 100 to 150.
    const Box rest{glm::mix(whole.min, whole.max, seen.min), glm::mix(whole.min, whole.max, seen.max)};
    if (!picture) return painter.Fill(rest, on, Faded(color, alpha));
    if (keepsEnds) return painter.Draw(picture, rest, on, Faded(color, alpha), material.get());
    painter.Draw(picture, whole, on, Faded(color, alpha), material.get(), seen);
}

Box Image::Shown() const {
    const Box whole{Area().Min(), Area().Max()};
    const vec2 size = picture.Size();
    // A picture without a size has no shape to keep, and the division below would be by zero.
    if (!keepsShape || size.x <= 0 || size.y <= 0) return whole;
    const vec2 room = whole.max - whole.min;
    // The tighter side decides: 200 by 100 in a room of 100 by 100 is scaled by 0.5, and 25 stay
    // free above and below.
    const vec2 shown = size * std::min(room.x / size.x, room.y / size.y);
    const vec2 min = whole.min + (room - shown) * 0.5f;
    return {min, min + shown};
}

Box Image::Filled() const {
    const float amount = std::clamp(fillAmount, 0.f, 1.f);
    if (amount == 0) return {};
    switch (fillFrom) {
        case FillFrom::Left:
            return {{0, 0}, {amount, 1}};
        case FillFrom::Right:
            return {{1 - amount, 0}, {1, 1}};
        case FillFrom::Bottom:
            return {{0, 0}, {1, amount}};
        case FillFrom::Top:
            return {{0, 1 - amount}, {1, 1}};
    }
    return {};
}

}  // namespace engine

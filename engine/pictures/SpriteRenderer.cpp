#include "engine/pictures/SpriteRenderer.h"

namespace engine {

REGISTER(SpriteRenderer)

vec2 SpriteRenderer::Size() const { return size == vec2(0) ? picture.Size() * 0.01f : size; }

void SpriteRenderer::Draw(Painter& painter, const Flat& toWindow) {
    const vec2 whole = Size();
    Flat on = toWindow;
    if (flipX) on.right = -on.right;
    if (flipY) on.up = -on.up;
    const Box box{-pivot * whole, (vec2(1) - pivot) * whole};
    painter.SetShade(shade, box, toWindow);
    painter.Draw(picture, box, on, color, material.get());
    painter.SetShade(Color::White);
}

}  // namespace engine

/*
 * Draws a picture in its object's plane, with its pivot on the object, and finds by the same size,
 * pivot and mirroring which part of it a point of the world hits.
 */
#include "engine/pictures/SpriteRenderer.h"

namespace engine {

REGISTER(SpriteRenderer)

vec2 SpriteRenderer::Size() const { return size == vec2(0) ? picture.Size() * 0.01f : size; }

bool SpriteRenderer::IsPaintedAt(vec3 point) const {
    const vec2 side(flipX ? -1 : 1, flipY ? -1 : 1);
    return picture.IsPaintedAt(vec2(object.ToLocal(point)) * side / Size() + pivot);
}

// Its farthest corner, and as much around it as a shadow may take.
float SpriteRenderer::Reach() const {
    const vec2 whole = Size(), corner = glm::max(glm::abs(pivot), glm::abs(vec2(1) - pivot)) + 0.5f;
    const glm::mat4& world = object.WorldMatrix();
    const float scale = std::max(glm::length(vec3(world[0])), glm::length(vec3(world[1])));
    return glm::length(whole * corner) * scale;
}

void SpriteRenderer::Draw(Painter& painter, const Flat& toWindow) {
    const vec2 whole = Size();
    Flat on = toWindow;
    if (flipX) on.right = -on.right;
    if (flipY) on.up = -on.up;
    const Box box{-pivot * whole, (vec2(1) - pivot) * whole};
    // The shade gets the axes from before the mirroring, so its direction doesn't turn with a
    // flipped picture; white afterwards keeps it off what the painter draws next.
    painter.SetShade(shade, box, toWindow);
    painter.Draw(picture, box, on, color, material.get());
    painter.SetShade(Color::White);
}

}  // namespace engine

#pragma once

#include "engine/pictures/Drawable.h"

namespace engine {

// A picture in the world, flat in its object's x/y plane.
class SpriteRenderer : public Drawable {
public:
    Picture picture;
    Color color = Color::White;
    Color shade = Color::White;          // that falls on its lower right
    std::shared_ptr<Material> material;  // none: the normal one
    vec2 size{0};                        // in units of the world; 0: the picture's own
    vec2 pivot{0.5f};                    // the point of the picture that lies on the object, from its bottom left
    bool flipX = false;
    bool flipY = false;

    vec2 Size() const;                   // as drawn, without the object's scale
    bool IsPaintedAt(vec3 point) const;  // of the world, in its plane

    void Draw(Painter& painter, const Flat& toWindow) override;
    float Reach() const override;

    FIELDS_OF(Drawable, picture, color, shade, material, size, pivot, flipX, flipY)
};

}  // namespace engine

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What grows on an area between its cells: the plants of its ground. All are drawn in one go, below whoever stands
// there.
class AreaDecoration : public Drawable {
public:
    void SetMaterial(std::shared_ptr<Material> newMaterial) { material = std::move(newMaterial); }
    void Bloom();  // it comes up anew

    void Draw(Painter& painter, const Flat& toWindow) override;
    float Reach() const override { return 8; }

    FIELDS_OF(Drawable, decorationObjects)

private:
    std::vector<vec2> decorationObjects;  // columns and rows of the area; the farthest first
    std::shared_ptr<Material> material;
    float size = 1;
};

}  // namespace com::brenk::merge_game

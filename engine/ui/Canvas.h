#pragma once

#include "engine/pictures/Drawable.h"
#include "engine/ui/Rect.h"

namespace engine {

// The root of a piece of UI: what stands below it is drawn in the order of the tree, later ones on top.
//
// On the screen it is laid out on 1920 × 1080, scaled by the smaller ratio, and widened by the rest; the world
// positions of its objects are window pixels, as those of touches. In the world it is a flat panel in its object's x/y
// plane that takes its place among the sprites; all its lengths are then those of the world, and 100 units of a picture
// are one. Such a panel isn't drawn while it is too small to be read, nor while its object is more than five units
// beyond the edge of the screen: so nothing on it may lie farther than that from the object.
//
// A canvas below another one is drawn by itself, in an order of its own.
class Canvas : public Drawable {
public:
    bool isInWorld = false;
    Color shade = Color::White;  // on the lower right of somebody who stands on it
    vec2 shaded{1};              // his size, in units of the world

    Canvas() { layer = SortingLayer::UI; }
    const Canvas& Outermost() const;

    void Draw(Painter& painter, const Flat& toWindow) override;
    float Reach() const override { return 5; }

    void OnCreated() override;
    void OnActivated() override;
    void OnDeactivated() override;
    void OnDestroyed() override;

    FIELDS_OF(Drawable, isInWorld, shade, shaded)

private:
    friend class Layout;
    friend class Sheets;
    void FitToWindow();

    int sheet = -1;  // its place among the sheets; -1 while it isn't shown
};

}  // namespace engine

#pragma once

#include "engine/pictures/Pictures.h"
#include "engine/ui/Rect.h"

namespace engine {

// How a graphic is drawn at this moment: what its place in the tree and its canvas add to it.
struct Drawing {
    Painter& painter;
    glm::mat4 toWindow;   // from the object's own space to window pixels
    float pixelsPerUnit;  // of the object's own space
    float unitsPerPixel;  // of a picture: 1 on the screen, 0.01 in the world
    float alpha;          // of all groups above
};

// Anything that a UI object shows, within its rectangle.
class Graphic : public Component {
public:
    Color color = Color::White;
    bool catchesTouches = true;  // off: what lies behind it is touched

    virtual void Draw(const Drawing& on) = 0;

    const Rect& Area() const { return *Rect::Of(object); }

    void OnCreated() override;
    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, color, catchesTouches)
};

}  // namespace engine

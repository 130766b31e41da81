#pragma once

#include "engine/pictures/Painter.h"
#include "engine/ui/Part.h"
#include "engine/ui/Rect.h"

namespace engine {

// Anything that a UI object shows, within its rectangle.
class Graphic : public Part {
public:
    Color color = Color::White;
    bool catchesTouches = true;  // off: what lies behind it is touched

    const Rect& Area() const { return *Rect::Of(object); }

    // `alpha` is what the groups around it leave of its colour.
    virtual void Draw(Painter& painter, const Flat& on, float alpha) = 0;

    void OnCreated() override;

    FIELDS_OF(Part, color, catchesTouches)

protected:
    static Color Faded(Color color, float alpha) { return color.WithAlpha(color.a * alpha); }
};

}  // namespace engine

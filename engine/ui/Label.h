#pragma once

#include "engine/ui/Graphic.h"

namespace engine {

struct Line;

// A text; content calls it "Text". It may hold small pictures "<sprite=3>", colours "<color=red>" ... "</color>",
// struck words "<s>" ... "</s>" and line breaks "<br>". An unknown tag is drawn as written.
class Label : public Graphic {
public:
    Label() { catchesTouches = false; }

    std::string text;
    float size = 36;         // the height of a line
    float smallestSize = 0;  // above 0: it may shrink so far to fit its rectangle
    Anchor align;            // where in its rectangle it stands: "left", "top", "center" ...
    bool wraps = true;
    float outline = 0;  // its width
    Color outlineColor{0.42f, 0.25f, 0.14f, 1};
    vec2 shadow{0};  // how far it falls; none at (0, 0)
    Color shadowColor{0, 0, 0, 0.35f};

    // How much room the text takes at its full size: in one piece, or wrapped to a width.
    vec2 NeededSize(float width = 0) const;

    bool FitsIn();  // whether all of it stands within its rectangle, no word torn apart

    void Draw(Painter& painter, const Flat& on, float alpha) override;

    FIELDS_OF(Graphic, text, size, smallestSize, align, wraps, outline, outlineColor, shadow, shadowColor)

private:
    // The lines as they were broken last, and for what.
    struct Broken {
        std::string text;
        vec2 room{0};
        float size = 0, smallestSize = 0;
        bool wraps = false;
        float shownSize = 0;
        std::vector<Line> lines;
    };
    const Broken& Break();

    std::shared_ptr<Broken> broken;
};

}  // namespace engine

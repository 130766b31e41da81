#pragma once

#include "engine/ui/Graphic.h"

namespace engine {

enum class Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
NAMES(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

// A text; content calls it "Text". It may hold small pictures "<sprite=3>", colours "<color=red>" ... "</color>",
// struck words "<s>" ... "</s>" and line breaks "<br>". An unknown tag is drawn as written.
class Label : public Graphic {
public:
    Label() { catchesTouches = false; }

    std::string text;
    float size = 36;         // the height of a line
    float smallestSize = 0;  // above 0: it may shrink so far to fit its rectangle
    Align align = Align::Center;
    bool wraps = true;
    float outline = 0;  // width
    Color outlineColor{0.42f, 0.25f, 0.14f, 1};
    vec2 shadow{0};  // where it falls; none at (0, 0)
    Color shadowColor{0, 0, 0, 0.35f};

    // How much room the text takes: in one piece, or wrapped to a width.
    vec2 NeededSize(float width = 0) const;

    void Draw(const Drawing& on) override;

    FIELDS_OF(Graphic, text, size, smallestSize, align, wraps, outline, outlineColor, shadow, shadowColor)

private:
    struct Lines;
    std::shared_ptr<const Lines> lines;  // as last drawn
};

}  // namespace engine

#pragma once

namespace engine {

struct Spot;

// The letters of the content's fonts. `Painter` draws them; their measures are parts of the height of a line, the same
// at every size.
class Letters {
public:
    static float Width(char32_t letter);       // from where it begins to where the next one does
    static constexpr float kBaseline = 0.2f;   // above the bottom of the line
    static constexpr float kCapitals = 0.56f;  // the height of an "E"

private:
    friend class Painter;
    static const Spot& Find(char32_t letter, int lineHeight, int outline);  // in pixels
};

}  // namespace engine

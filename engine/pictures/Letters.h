#pragma once

#include <string_view>

namespace engine {

struct Spot;

// The letters of the content's fonts. `Painter` draws them; their measures are parts of the height of a line, the same
// at every size.
class Letters {
public:
    // The letter that begins at byte `at`, which moves on to the next one. A damaged byte stands for itself.
    static char32_t Next(std::string_view text, size_t& at);

    static float Width(char32_t letter);       // from where it begins to where the next one does
    static constexpr float kBaseline = 0.2f;   // above the bottom of the line
    static constexpr float kCapitals = 0.56f;  // the height of an "E"

private:
    friend class Painter;
    static const Spot& Find(char32_t letter, int lineHeight, int outline);  // in pixels
};

}  // namespace engine

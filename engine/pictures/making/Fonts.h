#pragma once

#include <string>
#include <string_view>

#include "engine/pictures/making/PixelCache.h"

namespace engine {

// The fonts that content/fonts/Fonts.json lists: the first one that has a letter draws it.
class Fonts {
public:
    // A letter without the room around it. Its first two notes say how far its top left lies to the right of where the
    // letter begins, and above the baseline; the third one whether it has colours of its own.
    static Pixels Draw(char32_t letter, int lineHeight, int outline);
    static float Width(char32_t letter);  // in parts of the height of a line

    static const std::string& Key();  // which fonts these are
    static void Close();
};

}  // namespace engine

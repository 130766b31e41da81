#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/pictures/Color.h"
#include "engine/pictures/Picture.h"

namespace engine {

// One letter or small picture of a text.
struct Sign {
    char32_t letter = 0;
    int icon = -1;               // a small picture in place of a letter
    std::optional<Color> color;  // where a tag names one
    bool isStruck = false;
    std::optional<Color> strikeColor;
    float width = 0;  // in parts of the text's size, as all lengths here
};

struct Line {
    std::vector<Sign> signs;
    float width = 0;
    bool endsInWord = false;  // one too long for the width
    bool isFromRight = false;
};

// Takes the tags out of a text and breaks it: where it says so, and before a word that would go beyond `width`. The
// signs of a line stand as they are seen, from the left.
std::vector<Line> BreakIntoLines(std::string_view text, float width);

// The small picture that "<sprite=3>" stands for, by content/texts/Icons.json; none for an unknown number.
const Picture* IconPicture(int number);

}  // namespace engine

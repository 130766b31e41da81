#pragma once

#include <string>

#include "engine/pictures/making/Artist.h"
#include "engine/pictures/making/Pages.h"
#include "engine/pictures/making/Recipe.h"

namespace engine {

// A picture as it is, or in tones from one colour to another instead of its own: white alone makes a shape of it.
struct PictureLook {
    bool isToned = false;
    uint32_t dark = 0, light = 0;  // as pixels hold them

    static PictureLook Plain() { return {}; }
    static PictureLook White() { return Toned(Color::White, Color::White); }
    static PictureLook Toned(const Color& dark, const Color& light) { return {true, ToPixel(dark), ToPixel(light)}; }
    friend bool operator==(const PictureLook&, const PictureLook&) = default;
};

// What a picture's name stands for, with all that was drawn of it so far.
struct PictureSource {
    // The picture at one of a few sizes, each half as large as the one before.
    struct Level {
        std::shared_ptr<Spot> spot;  // none: it isn't drawn yet
        float pixelsPerUnit = 0;
        int since = 0, last = 0;               // frames in which it was asked for without a break
        std::shared_ptr<Artist::Order> order;  // while it isn't there yet

        bool IsThere() const { return spot && !spot->isGone; }
        glm::ivec2 Margin() const { return {spot->notes[0], spot->notes[1]}; }
    };

    std::string name;
    glm::vec2 size{0};
    float border = 0;
    bool isPanel = false;

    // The smallest level that has all the pixels that are asked for.
    const Level& At(float pixelsPerUnit, const PictureLook& look);

    bool IsPaintedAt(glm::vec2 part);

    static PictureSource* Find(std::string_view name);  // none when content has no such picture

    // Draws a picture, if no one has yet, for those who will need it. Any thread may call it.
    static void Keep(const Recipe& recipe, float pixelsPerUnit);

private:
    static constexpr int kLevels = 5;  // the first one is twice as fine as the UI at rest
    struct Copies {
        PictureLook look;
        Level levels[kLevels];
    };
    Copies& CopiesOf(const PictureLook& look);
    bool IsReady(Level& level, const PictureLook& look, bool isFinest) const;
    void Draw(Level& level, const PictureLook& look) const;

    float finest = 0;
    Pixels thumbnail;  // empty until somebody touches the picture
    uint32_t edition = 0;
    std::vector<Copies> copies;  // one for each look that was asked for since the pages were empty
};

}  // namespace engine

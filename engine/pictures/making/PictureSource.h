#pragma once

#include <string>

#include "engine/pictures/making/Pages.h"
#include "engine/pictures/making/Recipe.h"

namespace engine {

// A picture as it is, without its colours, or as a white shape.
enum class PictureLook { Plain, Grey, White };

// What a picture's name stands for, with all that was drawn of it so far.
struct PictureSource {
    // The picture at one of a few sizes, each half as large as the one before.
    struct Level {
        Spot spot;
        float pixelsPerUnit = 0;
        uint32_t edition = 0;

        glm::ivec2 Margin() const { return {spot.notes[0], spot.notes[1]}; }
    };

    std::string name;
    glm::vec2 size{0};
    float border = 0;
    bool isPanel = false;

    // The smallest level that has all the pixels that are asked for.
    const Level& At(float pixelsPerUnit, PictureLook look);

    static PictureSource* Find(std::string_view name);  // none when content has no such picture

private:
    static constexpr int kLevels = 5;  // the first one is twice as fine as the UI at rest
    void Draw(Level& level, PictureLook look) const;

    float finest = 0;
    Level levels[3][kLevels];
};

}  // namespace engine

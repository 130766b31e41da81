#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Small lights on the water that come and go, wherever the camera looks.
class Glints : public Drawable {
public:
    std::vector<Picture> pictures;
    int count = 60;
    vec2 field{24, 14};  // they repeat after so many units
    float seconds = 4;   // of each one's life
    float drift = 0.4f;  // how far it moves meanwhile
    Color color;

    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, pictures, count, field, seconds, drift, color)
};

}  // namespace com::brenk::merge_game

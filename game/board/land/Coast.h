#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

struct Ground;

// Where a band of the coast takes its colour from: from itself, or from the ground there.
enum class Tint { Own, Side, Top };
NAMES(Tint, Own, Side, Top)

// The land around the cells, from the shallows over foam and sand up to the grass: bands, each a disc around every
// cell, that melt into one soft shore. Holes between the cells become ponds.
class Coast : public Drawable {
public:
    struct Band {
        Tint tint = Tint::Own;
        Color color;
        float radius = 1;
        float height = 0;
        float uneven = 0;  // how much the discs differ
        float swell = 0;   // how far waves push it out
        FIELDS(tint, color, radius, height, uneven, swell)
    };

    std::vector<Band> bands;  // back to front
    Picture disc;

    void OnStarted() override;
    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, bands, disc)

private:
    struct Place {
        vec3 at;
        const Ground* ground;
        bool isShore;
    };

    std::vector<Place> places;  // of all cells; the nearest ones to the top of the screen first
};

}  // namespace com::brenk::merge_game

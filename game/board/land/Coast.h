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
        Picture disc = "disc";
        Tint tint = Tint::Own;
        Color color;
        float radius = 1;
        float height = 0;
        float wall = 0;    // how far it reaches up from there, as a slope of earth
        float uneven = 0;  // how much the discs differ
        float swell = 0;   // how far waves push it out
        FIELDS(disc, tint, color, radius, height, wall, uneven, swell)
    };

    // Land that bears no cell, only something to look at.
    struct Mound {
        vec2 at{0};  // x and z
        std::shared_ptr<Ground> ground;
        FIELDS(at, ground)
    };

    std::vector<Band> bands;  // back to front
    std::vector<Mound> mounds;

    void OnStarted() override;
    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, bands, mounds)

private:
    friend class Undergrowth;

    struct Place {
        vec3 at;
        const Ground* ground;
        bool isShore;
    };
    // A cell's side that looks out to the sea.
    struct Edge {
        vec3 at;
        vec3 outwards;
    };

    void DrawBand(Painter& painter, const Flat& on, const Band& band, float light) const;

    std::vector<Place> places;  // the farthest from the camera first
    std::vector<Edge> edges;
};

// What grows and lies along the coast: flowers at the edge of the grass, pebbles on the sand.
class Undergrowth : public Drawable {
public:
    struct Kind {
        std::vector<Picture> pictures;
        float distance = 0.7f;  // from the middle of the cell
        float height = 0;  // what lies below the grass is seen only on the side of the camera
        float chance = 0.5f;
        FIELDS(pictures, distance, height, chance)
    };

    std::vector<Kind> kinds;
    Ref<Coast> coast;

    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, kinds, coast)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"
#include "game/board/land/Patch.h"

namespace com::brenk::merge_game {

// Where a band of the coast takes its colour from: from itself, or from the ground there.
enum class Tint { Own, Side, Top };

// The land around the cells, from the shallows over foam and sand up to the grass: bands along one soft shoreline that
// is found from where the cells lie. Holes between the cells become ponds.
class Coast : public Drawable {
public:
    // A strip along the shore. Each hides the inner side of the one before it: first come the shallows, foam and beach,
    // then the wall of the land, then its top.
    struct Band {
        Tint tint = Tint::Own;
        Color color;                 // at its outer side
        std::optional<Color> inner;  // where it runs into another one
        float radius = 1;            // of its outer side, from the middle of the outermost cells
        float width = 0.3f;          // from there inwards
        float height = 0;
        float wall = 0;   // above 0: it doesn't lie but stand, so high
        float swell = 0;  // how far waves push it out
        FIELDS(tint, color, inner, radius, width, height, wall, swell)
    };

    std::vector<Band> bands;  // back to front
    float uneven = 0.12f;     // how much the shoreline wavers

    void OnStarted() override;
    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, bands, uneven)

private:
    friend class Undergrowth;

    // A cell's side that looks out to the sea.
    struct Edge {
        vec3 at;
        vec3 outwards;
        const Ground* ground;
    };

    void FindEdges(const Land& land);
    void LayOut();

    std::vector<Edge> edges;       // the farthest from the camera first
    std::vector<Layer> near, far;  // back to front; from afar, lines bend less often
};

// What grows and lies along the coast: flowers at the edge of the grass, pebbles on the sand.
class Undergrowth : public Drawable {
public:
    struct Kind {
        std::vector<Picture> pictures;  // left out: what grows on the ground there
        float distance = 0.7f;          // from the middle of the cell
        float height = 0;               // what lies below the grass is seen only on the side of the camera
        float chance = 0.5f;
        FIELDS(pictures, distance, height, chance)
    };

    std::vector<Kind> kinds;
    Ref<Coast> coast;

    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, kinds, coast)

private:
    void LayOut();

    std::vector<std::pair<Picture, Box>> plants;
    bool isLaidOut = false;
};

}  // namespace com::brenk::merge_game

#pragma once

#include <map>

#include "game/Game.h"

namespace com::brenk::merge_game {

struct Ground;

// The places of the board that bear something, each with its ground.
using Land = std::map<std::pair<int, int>, const Ground*>;
Land LandOfBoard();

// How far each point of a fine grid lies from some land, and from which place of it: so soft lines are found around it.
class Survey {
public:
    // What the lines are drawn around.
    struct Place {
        vec2 at;
        const Ground* ground;
        float reach;  // how much farther out they lie here
    };
    struct Point {
        vec2 at;
        vec2 outwards;
        const Ground* ground;
    };
    struct Piece {
        Point from, to;
    };

    // The lines waver by `uneven`, and bend once in a `step`; nothing is known of what lies farther away than `reach`.
    Survey(const Land& land, float uneven, float reach, float step);

    // The line at so much from the middle of the outermost places. Each piece begins just where another one ends.
    std::vector<Piece> LineAt(float radius) const;

    void Smooth();

    glm::ivec2 Size() const { return size; }  // of the grid
    vec2 PointAt(int x, int y) const { return origin + vec2(x, y) * step; }
    float DistanceOf(int x, int y) const { return distances[IndexOf(x, y)]; }
    float DistanceAt(vec2 place) const;
    vec2 SlopeAt(vec2 place) const;  // of the distance: outwards, and shorter than 1 where two shores meet
    const Ground* GroundAt(int x, int y) const { return places[nearest[IndexOf(x, y)]].ground; }

private:
    void Spread(size_t which, float reach);
    // Beyond the grid it is as at its edge.
    size_t IndexOf(int x, int y) const { return size_t(std::min(y, size.y - 1) * size.x + std::min(x, size.x - 1)); }
    float DistanceTo(size_t which, vec2 point) const;
    Point Cross(glm::ivec2 a, glm::ivec2 b, float radius) const;

    std::vector<Place> places;
    vec2 origin{0};
    float step;
    glm::ivec2 size{0};
    std::vector<float> distances;
    std::vector<size_t> nearest;
};

}  // namespace com::brenk::merge_game

/*
 * Finds soft lines around a land by measuring how far the points of a grid lie from its places.
 * `LandOfBoard` gathers the places; the constructor lays the grid around them, and `Spread` fills
 * `distances` and `nearest`, which share one index and serve all later queries. `Smooth` changes
 * `distances` alone, so it has to run before the queries that should see softened values.
 */
#include "game/board/land/Survey.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

// The map holds bare pointers, so neither it nor a `Survey` made from it may outlive the grounds.
// Mounds come last: where one covers a cell, its ground wins.
Land LandOfBoard() {
    Land land;
    const AreaManager* board = AreaManager::Instance.Get();
    if (!board) return land;
    for (auto& area : board->GetAreas()) {
        const auto* own = area->object.Get<AreaGround>();
        for (auto& cell : area->Cells()) land[PlaceOnBoard(cell->Position())] = own ? own->ground.get() : nullptr;
    }
    for (const Mound* mound : Mound::All()) {
        const vec3 toCorner = vec3(mound->size.x - 1, 0, mound->size.y - 1) / 2.f;
        const auto [left, front] = PlaceOnBoard(mound->object.Position() - toCorner);
        for (int x = 0; x < int(mound->size.x); ++x)
            for (int z = 0; z < int(mound->size.y); ++z) land[{left + x, front + z}] = mound->ground.get();
    }
    return land;
}

// Further places between the cells make the lines smooth.
Survey::Survey(const Land& land, float uneven, float reach, float step) : step(step) {
    if (land.empty()) return;
    for (const auto& [place, ground] : land) {
        const auto [x, z] = place;
        // With `uneven` at 0.2 this lies between -0.1 and 0.1, and is the same again whenever the
        // same place is surveyed.
        const float farther = uneven * (Scatter(vec3(x, 0, z), 1) - 0.5f);
        places.push_back({vec2(x, z), ground, farther});
        // Four of the eight directions are enough: the neighbour on the other side finds the pair
        // itself.
        for (auto [right, up] : {std::pair(1, 0), {0, 1}, {1, 1}, {1, -1}})
            if (land.contains({x + right, z + up}))
                places.push_back({vec2(x, z) + vec2(right, up) * 0.5f, ground, farther});
    }
    vec2 min(INFINITY), max(-INFINITY);
    for (const Place& place : places) min = glm::min(min, place.at), max = glm::max(max, place.at);
    origin = min - reach;
    // A single place with a `reach` of 2 and a `step` of 0.25 spans 16 steps, which takes 17
    // points a side.
    size = glm::ivec2((max - min + 2 * reach) / step) + 1;
    distances.assign(size_t(size.x * size.y), INFINITY);
    nearest.assign(distances.size(), 0);
    for (size_t i = 0; i < places.size(); ++i) Spread(i, reach);
}

void Survey::Spread(size_t which, float reach) {
    const glm::ivec2 middle((places[which].at - origin) / step);
    const int steps = int(reach / step);
    for (int y = std::max(middle.y - steps, 0); y < std::min(middle.y + steps, size.y); ++y)
        for (int x = std::max(middle.x - steps, 0); x < std::min(middle.x + steps, size.x); ++x) {
            const size_t at = IndexOf(x, y);
            const float distance = DistanceTo(which, PointAt(x, y));
            // On a tie the earlier place keeps the point. Points that no place reaches stay at
            // INFINITY.
            if (distance >= distances[at]) continue;
            distances[at] = distance;
            nearest[at] = which;
        }
}

// Evens out the distances, so that lines bend softly, and few points are enough to tell where they run.
void Survey::Smooth() {
    const std::vector<float> before = distances;
    for (int y = 1; y + 1 < size.y; ++y)
        for (int x = 1; x + 1 < size.x; ++x) {
            float sum = 0;
            for (int up = -1; up <= 1; ++up)
                for (int right = -1; right <= 1; ++right)
                    sum += before[IndexOf(x + right, y + up)] * float((2 - std::abs(up)) * (2 - std::abs(right)));
            // The weights 1, 2, 1 across and down add up to 16. A neighbour still at INFINITY
            // makes the sum infinite, and then the point keeps its old distance.
            if (std::isfinite(sum)) distances[IndexOf(x, y)] = sum / 16;
        }
}

float Survey::DistanceTo(size_t which, vec2 point) const {
    return glm::distance(places[which].at, point) - places[which].reach;
}

// Where the line at `radius` crosses the way between two neighbours of the grid.
Survey::Point Survey::Cross(glm::ivec2 a, glm::ivec2 b, float radius) const {
    if (IndexOf(a.x, a.y) > IndexOf(b.x, b.y)) std::swap(a, b);  // the same for both squares beside it
    const size_t i = IndexOf(a.x, a.y), j = IndexOf(b.x, b.y);
    // `LineAt` asks only about sides with one end inside `radius`, so the distances differ: 0.8
    // and 1.2 with a radius of 1 give 0.5.
    const float part = (radius - distances[i]) / (distances[j] - distances[i]);
    const vec2 point = glm::mix(PointAt(a.x, a.y), PointAt(b.x, b.y), part);
    const bool isFirst = DistanceTo(nearest[i], point) < DistanceTo(nearest[j], point);
    const Place& place = places[isFirst ? nearest[i] : nearest[j]];
    return {point, glm::normalize(point - place.at), place.ground};
}

std::vector<Survey::Piece> Survey::LineAt(float radius) const {
    std::vector<Piece> line;
    for (int y = 0; y + 1 < size.y; ++y)
        for (int x = 0; x + 1 < size.x; ++x) {
            const std::array<glm::ivec2, 4> corners{{{x, y}, {x + 1, y}, {x + 1, y + 1}, {x, y + 1}}};
            const auto isInside = [&](int corner) {
                const glm::ivec2 at = corners[size_t(corner % 4)];
                return DistanceOf(at.x, at.y) < radius;
            };
            const auto cross = [&](int side) {
                return Cross(corners[size_t(side % 4)], corners[size_t((side + 1) % 4)], radius);
            };
            // Goes round the square: a piece begins where the way leaves the inside and ends where
            // it comes back. With only corner 0 inside it runs from side 0 to side 3; with 0 and 2
            // inside, two pieces cut off corners 1 and 3.
            for (int out = 0; out < 4; ++out) {
                if (!isInside(out) || isInside(out + 1)) continue;
                int in = out + 1;
                while (!isInside(in + 1)) ++in;
                line.push_back({cross(out), cross(in)});
            }
        }
    return line;
}

float Survey::DistanceAt(vec2 place) const {
    const vec2 onGrid = glm::clamp((place - origin) / step, vec2(0), vec2(size - 1));
    const glm::ivec2 at(onGrid);
    const vec2 part = onGrid - vec2(at);
    return glm::mix(glm::mix(DistanceOf(at.x, at.y), DistanceOf(at.x + 1, at.y), part.x),
                    glm::mix(DistanceOf(at.x, at.y + 1), DistanceOf(at.x + 1, at.y + 1), part.x), part.y);
}

// Beyond the grid `DistanceAt` repeats the edge, so the slope flattens out there.
vec2 Survey::SlopeAt(vec2 place) const {
    const vec2 right(step, 0), back(0, step);
    return vec2(DistanceAt(place + right) - DistanceAt(place - right),
                DistanceAt(place + back) - DistanceAt(place - back)) /
           (2 * step);
}

}  // namespace com::brenk::merge_game

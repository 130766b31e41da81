#pragma once

#include "game/board/land/Patch.h"

namespace com::brenk::merge_game {

// The edge of the land, told by as few points as will do. Strips that lie along it need far fewer areas than squares.
class Outline {
public:
    struct Point : Survey::Point {
        float reach;  // how far one can go straight out before another shore is nearer

        vec2 Out(float far) const { return at + outwards * std::min(far, reach); }
    };

    // At `radius` from the middle of the outermost places, for strips up to `width`. What is left out lies no farther
    // than `tolerance` from the line.
    Outline(const Survey& survey, float radius, float width, float tolerance);

    // `rowAt` makes the corners that lie one behind the other at a point. Where the land looks away from `side`, there
    // is no strip.
    template <class RowAt> std::vector<Patch> LayStrips(RowAt rowAt, vec2 side = vec2(0)) const {
        constexpr size_t kInPatch = 32;
        constexpr float kAway = -0.3f;
        std::vector<Patch> patches;
        for (const Line& line : lines) {
            Patch patch;
            const auto end = [&] {
                if (!patch.areas.empty()) patches.push_back(patch);
                patch = {};
            };
            for (const Point& point : line) {
                if (glm::dot(point.outwards, side) < kAway) {
                    end();
                    continue;
                }
                const auto row = rowAt(point);
                patch.AddRow(row);
                if (patch.areas.size() < kInPatch) continue;
                end();
                patch.AddRow(row);
            }
            end();
        }
        return patches;
    }

private:
    using Line = std::vector<Point>;  // it ends where it began

    static Line Thinned(const Line& line, float tolerance);

    std::vector<Line> lines;
};

}  // namespace com::brenk::merge_game

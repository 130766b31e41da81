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

    // `rowAt` makes the corners that lie one behind the other at a point.
    template <class RowAt> std::vector<Patch> LayStrips(RowAt rowAt) const {
        constexpr size_t kInPatch = 32;
        std::vector<Patch> patches;
        for (const Line& line : lines)
            for (size_t first = 0; first + 1 < line.size(); first += kInPatch) {
                Patch& patch = patches.emplace_back();
                for (size_t i = first; i < std::min(first + kInPatch + 1, line.size()); ++i)
                    patch.AddRow(rowAt(line[i]));
            }
        return patches;
    }

private:
    using Line = std::vector<Point>;  // it ends where it began

    static Line Thinned(const Line& line, float tolerance);

    std::vector<Line> lines;
};

}  // namespace com::brenk::merge_game

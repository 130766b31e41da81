#pragma once

#include "game/board/land/Survey.h"

namespace com::brenk::merge_game {

struct GroundView;

// Areas side by side on the ground. They share their corners, so that no crack shows between them.
struct Patch {
    struct Corner {
        vec2 at;
        float height = 0;
        float along = 0;      // where on the ramp its colour is
        uint32_t tint = ~0u;  // as pixels hold it
        vec2 swell{0};        // how far waves push it along: at the crest, and a quarter of a wave later
    };

    uint32_t Add(const Corner& corner);
    void AddFolded(std::array<uint32_t, 4> area);                           // along its ridge, as where two shores meet
    void AddBox(vec2 from, vec2 to, const std::array<uint32_t, 4>& tints);  // of flat ground
    // Corners one behind the other, with areas between them and those of the row before.
    template <size_t kCount> void AddRow(const std::array<Corner, kCount>& row) {
        constexpr uint32_t kBack = kCount;
        for (const Corner& corner : row)
            if (const uint32_t at = Add(corner); at > kBack && at % kBack > 0)
                AddFolded({at - 1 - kBack, at - kBack, at, at - 1});
    }
    void Draw(Painter& painter, const GroundView& view, const Ramp& ramp) const;
    bool IsSeen(const GroundView& view) const;

    std::vector<Corner> corners;
    std::vector<std::array<uint32_t, 4>> areas;
    vec2 min{INFINITY}, max{-INFINITY};  // of its corners, to the right and away from the camera
};

// What lies along a whole shore or over a whole land, in pieces.
struct Layer {
    Ramp ramp;
    std::vector<Patch> patches;
};

// The squares of a survey, each so many steps wide, that `isPart` chooses by its first point. `cornerAt` makes their
// corners.
template <class IsPart, class CornerAt>
std::vector<Patch> LaySquares(const Survey& survey, int steps, IsPart isPart, CornerAt cornerAt) {
    constexpr int kSide = 32, kNone = -1;
    std::vector<Patch> patches;
    const auto end = survey.Size() - 2;
    for (int top = 0; top < end.y; top += kSide)
        for (int left = 0; left < end.x; left += kSide) {
            Patch patch;
            std::vector<int> known((kSide + 1) * (kSide + 1), kNone);
            const auto corner = [&](int x, int y) {
                int& number = known[size_t((y - top) * (kSide + 1) + x - left)];
                if (number == kNone) number = int(patch.Add(cornerAt(x, y)));
                return uint32_t(number);
            };
            for (int y = top; y < std::min(top + kSide, end.y); y += steps)
                for (int x = left; x < std::min(left + kSide, end.x); x += steps)
                    if (isPart(x, y))
                        patch.AddFolded(
                            {corner(x, y), corner(x + steps, y), corner(x + steps, y + steps), corner(x, y + steps)});
            if (!patch.areas.empty()) patches.push_back(std::move(patch));
        }
    return patches;
}

}  // namespace com::brenk::merge_game

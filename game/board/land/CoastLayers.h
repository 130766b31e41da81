#pragma once

#include "game/board/land/Coast.h"
#include "game/board/land/Outline.h"

namespace com::brenk::merge_game {

// Makes of a coast's bands what is drawn: strips along the land, and squares of the survey, each so many steps wide. A
// ramp has the colours of all bands by their distance from the land, so that one area shows a piece of all of them.
class CoastLayers {
public:
    CoastLayers(const std::vector<Coast::Band>& bands, const Survey& survey, int steps);

    std::vector<Layer> All() const;  // back to front

private:
    Layer Shallows() const;
    Layer Shore() const;
    Layer Wall(const Coast::Band& band) const;
    Layer Rim(const std::vector<Coast::Band>& tops) const;
    Layer Inland(const Color& color) const;

    template <class Test> bool AnyCorner(int x, int y, int width, Test test) const;
    bool IsInland(int x, int y) const;
    float HeightAt(float distance) const;
    std::array<uint32_t, 4> TopsOf(int x, int y, int width) const;
    uint32_t TopAt(int x, int y) const;

    const std::vector<Coast::Band>& bands;
    const Survey& survey;
    const int steps;
    const float grass;  // how far the top of the land reaches
    const Outline outline;
};

}  // namespace com::brenk::merge_game

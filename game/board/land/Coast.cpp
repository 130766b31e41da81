/*
 * Finds the cells' sides that face the sea once at the start, and serves two kinds of drawing from
 * them and the same land. The coast turns its bands into a fine and a coarse set of layers at its
 * first draw, then picks one of them by zoom in each frame. The undergrowth reads the coast's
 * edges at its own first draw and keeps what it places, so the coast must have started by then.
 */
#include "game/board/land/Coast.h"

#include "game/board/land/AreaGround.h"
#include "game/board/land/CoastLayers.h"
#include "game/board/land/GroundView.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Coast)
REGISTER(Undergrowth)

void Coast::OnStarted() { FindEdges(LandOfBoard()); }

void Coast::FindEdges(const Land& land) {
    for (const auto& [place, ground] : land) {
        const auto [x, z] = place;
        vec3 outwards(0);
        for (auto [right, up] : {std::pair(1, 0), {0, 1}, {-1, 0}, {0, -1}})
            if (!land.contains({x + right, z + up})) outwards += vec3(right, 0, up);
        // Missing neighbours on opposite sides cancel out: a cell alone in the sea sums to zero
        // and gets no edge, which also keeps normalize from dividing by zero. With right and up
        // missing, (1, 0, 1) becomes about (0.71, 0, 0.71).
        if (outwards != vec3(0)) edges.push_back({vec3(x, 0, z), glm::normalize(outwards), ground});
    }
    std::ranges::sort(edges, [](const Edge& a, const Edge& b) { return a.at.z - a.at.x > b.at.z - b.at.x; });
}

// Once, when it is first seen: it takes a while.
void Coast::LayOut() {
    constexpr float kReach = 5, kStep = 0.2f;
    Survey survey(LandOfBoard(), uneven, kReach, kStep);
    survey.Smooth();
    near = CoastLayers(bands, survey, 1).All();
    far = CoastLayers(bands, survey, 2).All();
}

void Coast::Draw(Painter& painter, const Flat&) {
    constexpr float kNear = 1 / 45.f;  // units in a pixel
    const Camera* camera = Camera::Main();
    // CoastLayers takes the first and the last band unchecked, so nothing may be laid out without
    // bands.
    if (!camera || bands.empty()) return;
    // At least three layers come back from each layout, so `near` is filled afterwards and this
    // runs once.
    if (near.empty()) LayOut();
    const GroundView view(camera->WorldToWindow());
    for (const auto& [ramp, patches] : view.pixel < kNear ? near : far)
        for (const Patch& patch : patches) patch.Draw(painter, view, ramp);
}

void Undergrowth::Draw(Painter& painter, const Flat& toWindow) {
    if (!std::exchange(isLaidOut, true)) LayOut();
    for (const auto& [picture, box] : plants) painter.Draw(picture, box, toWindow);
}

void Undergrowth::LayOut() {
    if (!coast) return;
    int number = 10;
    for (const Kind& kind : kinds) {
        // Each kind draws on four numbers in a row, from `number` to `number + 3`. Steps of ten
        // keep the kinds from sharing their luck.
        number += 10;
        for (const Coast::Edge& edge : coast->edges) {
            if (Scatter(edge.at, number) > kind.chance) continue;
            const auto& pictures = kind.pictures.empty() && edge.ground ? edge.ground->growth : kind.pictures;
            if (pictures.empty()) continue;
            if (kind.height < 0 && glm::dot(edge.outwards, object.Forward()) > -0.2f) continue;
            const vec3 along(edge.outwards.z, 0, -edge.outwards.x);
            const vec3 at = edge.at + edge.outwards * kind.distance +
                            along * (Scatter(edge.at, number + 1) - 0.5f) * 0.7f + vec3(0, kind.height, 0);
            // The factor keeps the index in range even if the luck is 1: with 3 pictures, 2.997
            // becomes 2.
            const auto which = size_t(Scatter(edge.at, number + 2) * 0.999f * float(pictures.size()));
            const Picture& picture = pictures[which];
            const vec2 size = picture.Size() * 0.01f * (0.8f + 0.4f * Scatter(edge.at, number + 3));
            const vec2 foot(object.ToLocal(at));
            plants.push_back({picture, {foot - vec2(size.x / 2, 0), foot + vec2(size.x / 2, size.y)}});
        }
    }
}

}  // namespace com::brenk::merge_game

/*
 * Draws the plants of an area at their stored places, all scaled by one size that Bloom animates
 * from nothing to full.
 */
#include "game/meta/homes/AreaDecoration.h"

#include "game/board/land/AreaGround.h"

namespace com::brenk::merge_game {

REGISTER(AreaDecoration)

void AreaDecoration::Bloom() {
    // The plants shoot up to 1.2 of their size and then settle at 1.
    static const Curve kGrowth({{0, 0, 0}, {0.6f, 1.2f, 0}, {1, 1, 0}});
    Count(this, 0, 1, 0.9f, [this](float now) { size = now; }).With(kGrowth);
}

void AreaDecoration::Draw(Painter& painter, const Flat& toWindow) {
    const GameObject& area = *object.Parent();
    const auto& growth = area.Get<AreaGround>()->ground->growth;
    // Pictures repeat in turn: with three of them, place 4 gets picture 1. Without pictures the
    // loop ends before it can divide by zero.
    for (size_t i = 0; i < decorationObjects.size() && !growth.empty(); ++i) {
        const Picture& plant = growth[i % growth.size()];
        const vec2 foot(object.ToLocal(area.ToWorld({decorationObjects[i].x, 0, -decorationObjects[i].y})));
        const vec2 whole = plant.Size() * 0.01f * size;
        painter.Draw(plant, {foot - vec2(whole.x / 2, 0), foot + vec2(whole.x / 2, whole.y)}, toWindow, Color::White,
                     material.get());
    }
}

}  // namespace com::brenk::merge_game

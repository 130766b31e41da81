#include "game/shop/balloons/ItemBuyBalloon.h"
#include "game/shop/pixies/AdPixi.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// Those who are over the board: "a balloon" is the first one that can be touched.
template <class Kind> std::vector<Kind*> Over() {
    std::vector<Kind*> there;
    for (Kind* visitor : Scenes::All<Kind>())
        if (visitor->IsActive() && !visitor->IsLeaving()) there.push_back(visitor);
    return there;
}

template <class Kind> std::optional<vec2> First() {
    for (const auto* visitor : Over<Kind>())
        for (const auto* body : visitor->object.template GetAllBelow<BoxCollider>())
            if (const vec2 at(Camera::Main()->WorldToScreen(body->object.Position())); body->IsEnabled())
                if (at.x > 0 && at.x < Screen::Size().x) return at;
    return {};
}

std::optional<vec2> Visitors(const Json& place) {
    if (place.Text() == "a balloon") return First<ItemBuyBalloon>();
    if (place.Text() == "a film pixie") return First<AdPixi>();
    if (place.Text() == "a pixie") return First<Pixi>();
    return {};
}

const AddWords kVisitors({
    .expectations = {{"balloons",
                      [](const Json& count) { Expect("balloons", count, int(Over<ItemBuyBalloon>().size())); }},
                     {"pixies", [](const Json& count) { Expect("pixies", count, int(Over<Pixi>().size())); }}},
    .places = {Visitors},
});

}  // namespace

/*
 * Runs one dark lamp through the lights of a wheel until it is stopped, and then leaves them all
 * lit.
 */
#include "game/shop/wheel/SpinWheelLightAnimation.h"

namespace com::brenk::merge_game {

REGISTER(SpinWheelLightAnimation)

void SpinWheelLightAnimation::OnCreated() {
    for (const auto* lamp : object.Children()) Append(lights, lamp->Children());
}

Routine SpinWheelLightAnimation::Play() {
    // Without lights the loop ends at once, before anything is divided by their number.
    for (size_t dark = 0; !lights.empty(); dark = (dark + 1) % lights.size()) {
        for (size_t i = 0; i < lights.size(); ++i) lights[i]->SetActive(i != dark);
        co_await Seconds(animationTime / float(lights.size()));
    }
}

void SpinWheelLightAnimation::StopLightAnimation() {
    // The routine must stop first, or it could darken a lamp again.
    StopAnimation();
    for (auto& light : lights) light->SetActive(true);
}

}  // namespace com::brenk::merge_game

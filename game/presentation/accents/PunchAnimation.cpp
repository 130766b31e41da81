/*
 * Starts the punches: a button's on its own click, a title bar counter's through PlayAnimation,
 * along with particles if it has them.
 */
#include "game/presentation/accents/PunchAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ButtonClickAnimation)
REGISTER(PunchScaleAnimationTitleBar)

void ButtonClickAnimation::OnCreated() {
    if (auto* button = object.Get<Button>()) button->click.Add({this, &ButtonClickAnimation::ClickAnimation});
}

void PunchScaleAnimationTitleBar::PlayAnimation() {
    if (particleSystem) particleSystem->Restart();
    Punch(0.5f, 0.1f, 5);
}

}  // namespace com::brenk::merge_game

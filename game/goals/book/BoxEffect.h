#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The present for something new in the book. It can hardly wait, and bursts when it is opened.
class BoxEffect : public Component {
public:
    void Show(bool isShown);
    void StartBlastBoxAnimation(const Ref<Image>& inside);  // what was in it grows out of it

    void OnActivated() override;

    FIELDS_OF(Component, boxBlastParticles, initSizeAnimationCurve)

private:
    Routine Wait();
    Routine Burst();

    Template boxBlastParticles;
    Curve initSizeAnimationCurve;
    RoutineRun motion;
};

}  // namespace com::brenk::merge_game

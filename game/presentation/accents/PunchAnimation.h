#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Something that answers with a short punch of its size. The next punch begins from full size, whatever is under way.
class PunchAnimation : public Component {
public:
    FIELDS_OF(Component)

protected:
    void Punch(float by, float seconds, int swings) {
        punch.Kill();
        object.SetLocalScale(vec3(1));
        punch = PunchScale(object, vec3(by), seconds, swings);
    }

private:
    Tween punch;
};

// A button that gives way when it is clicked.
class ButtonClickAnimation : public PunchAnimation {
public:
    void OnCreated() override;
    void ClickAnimation() { Punch(-0.1f, 0.15f, 4); }

    FIELDS_OF(PunchAnimation)
    OPERATIONS(ClickAnimation)
};

// A counter of the title bar that jumps when something lands on it.
class PunchScaleAnimationTitleBar : public PunchAnimation {
public:
    void PlayAnimation();

    FIELDS_OF(PunchAnimation, particleSystem)
    OPERATIONS(PlayAnimation)

private:
    Ref<ParticleSystem> particleSystem;
};

}  // namespace com::brenk::merge_game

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

// Its button gives way under the finger, and springs back when it is clicked. Only its looks do: where it can be
// touched stays the same, and its object's scale is free for other motions.
class ButtonClickAnimation : public Component, public PressHandler {
public:
    void OnCreated() override;
    void OnPointerDown(const Pointer&) override;
    void OnPointerUp(const Pointer&) override;
    void OnDeactivated() override;
    void ClickAnimation();

    FIELDS_OF(Component)
    OPERATIONS(ClickAnimation)

private:
    Ref<Button> button;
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

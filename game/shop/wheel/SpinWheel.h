#pragma once

#include "game/shop/wheel/SpinWheelLightAnimation.h"
#include "game/shop/wheel/SpinWheelSlot.h"

namespace com::brenk::merge_game {

enum class SpinWheelState { INITIAL = 0, ROTATING = 1, STOPPED = 2 };  // the first: it idles, and may be spun

// A wheel of fortune. It turns slowly until it is spun, and lands on a section that was chosen before. The pegs between
// its sections bend the pointer, which springs back with a tick.
class SpinWheel : public Component {
public:
    SpinWheelState spinWheelState = SpinWheelState::INITIAL;

    SpinWheelSlot* Slot(int section) const;  // none for the first one of the wheel of ten, which is painted
    void Idle();                             // it may be spun again
    void OnSpinTheWheel(int section, Callback onStopped);  // only while it idles
    static float Get360Angle(float angle);                 // the same one, above 0 and up to 360

    void OnCreated() override;
    void OnFrame() override;

    FIELDS_OF(Component, targetTransform, pointer, highlight, lights, initialRotationSpeed,
              randomNumberOfInitialRotations, totalRotationTime, rotateDirection, numberOfResults, listRotationCurve)

private:
    Routine Spin(int section, float target, float seconds, Curve curve, Callback onStopped);
    bool PassPegs(float angle);

    Ref<GameObject> targetTransform;  // what turns
    Ref<GameObject> pointer;
    Ref<GameObject> highlight;  // of the section on which it lands
    Ref<SpinWheelLightAnimation> lights;
    float initialRotationSpeed = 100;           // while it idles, in degrees a second
    vec2 randomNumberOfInitialRotations{3, 5};  // from the fewest to the most whole turns of a spin
    vec2 totalRotationTime{3.5f, 4.5f};         // the same in seconds
    vec3 rotateDirection{0, 0, -1};             // of idling
    int numberOfResults = 10;                   // sections
    std::vector<Curve> listRotationCurve;       // one of them is how a spin spreads over its time

    std::vector<Ref<SpinWheelSlot>> slots;
    float anglePerItem = 36;
    float pegs = 0;  // that have passed the pointer, with the way of the next one
    float bend = 0;  // of the pointer
    RoutineRun run;
};

}  // namespace com::brenk::merge_game

/*
 * Turns a wheel of fortune to a section that the caller has chosen, and bends a pointer over its
 * pegs. Idle permits a spin, OnSpinTheWheel works out the target angle, and Spin moves the wheel
 * there and reports the landing. PassPegs drives the pointer, called by Spin during a spin and by
 * OnFrame otherwise. After a landing the state stays STOPPED, and Idle must be called before the
 * next spin.
 */
#include "game/shop/wheel/SpinWheel.h"

#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(SpinWheel)
REGISTER(SpinWheelSlot)

namespace {

constexpr float kReach = 13;       // degrees of the wheel over which a peg bends the pointer
constexpr float kSlip = 4;         // so far beyond the pointer's tip a peg lets go
constexpr float kMostBend = 26;    // degrees
constexpr float kSpringBack = 14;  // how fast the pointer springs back

}  // namespace

void SpinWheel::OnCreated() {
    anglePerItem = 360 / float(std::max(numberOfResults, 1));
    for (auto* slot : targetTransform->GetAllBelow<SpinWheelSlot>()) slots.emplace_back(slot);
}

// With 10 results and 9 slots, section 1 is slot 0, while section 0 gets index -1 and so null.
SpinWheelSlot* SpinWheel::Slot(int section) const {
    const int index = section - (numberOfResults - int(slots.size()));
    return index < 0 || index >= int(slots.size()) ? nullptr : slots[size_t(index)].Get();
}

// --- Idling ---

void SpinWheel::Idle() {
    spinWheelState = SpinWheelState::INITIAL;
    highlight->SetActive(false);
}

void SpinWheel::OnFrame() {
    // PassPegs measures against its last call, so calling it here too would upset the ticks that
    // Spin plays.
    if (spinWheelState == SpinWheelState::ROTATING) return;
    if (spinWheelState == SpinWheelState::INITIAL)
        targetTransform->Turn(rotateDirection * initialRotationSpeed * Clock::FrameTime());
    PassPegs(Get360Angle(targetTransform->LocalRotation().z));
}

// --- A spin ---

void SpinWheel::OnSpinTheWheel(int section, Callback onStopped) {
    if (spinWheelState != SpinWheelState::INITIAL) return;
    const vec2 turns = randomNumberOfInitialRotations;
    const int wholeTurns = Random::Range(int(turns.x), int(turns.y) + 1);
    const float seconds = Random::Range(totalRotationTime.x, totalRotationTime.y);
    const Curve curve = listRotationCurve.empty() ? Curve(Ease::OutCubic) : Random::Pick(listRotationCurve);
    spinWheelState = SpinWheelState::ROTATING;
    lights->StartAnimation();
    // The target is absolute, so it doesn't matter where idling left the wheel: three turns to
    // section 2 of ten end at -(1080 + 72) = -1152 degrees.
    run.Restart(Spin(section, -(float(wholeTurns) * 360 + anglePerItem * float(section)), seconds, curve,
                     std::move(onStopped)));
}

Routine SpinWheel::Spin(int section, float target, float seconds, Curve curve, Callback onStopped) {
    const float start = Get360Angle(targetTransform->LocalRotation().z);
    const auto turn = [=, this](float part) {
        const float angle = std::lerp(start, target, curve(std::min(part, 1.f)));
        targetTransform->SetLocalRotation({0, 0, angle});
        if (PassPegs(angle)) SoundManager::Play(SFXType::SpinWheelTick);
    };
    co_await Progress(seconds, turn);
    SoundManager::Play(SFXType::SpinWheelTick);
    // The state changes before onStopped runs, because WheelView refuses to hide while the wheel
    // is ROTATING.
    spinWheelState = SpinWheelState::STOPPED;
    lights->StopLightAnimation();
    highlight->SetActive(true);
    if (SpinWheelSlot* won = Slot(section)) PunchScale(won, vec3(0.5f, 0.5f, 0), 0.9f, 3, 0.4f);
    onStopped();
}

// 0 becomes 360, 360 stays as it is, and -72 becomes 288.
float SpinWheel::Get360Angle(float angle) { return angle - 360 * (std::ceil(angle / 360) - 1); }

// --- The pointer ---

// Tells whether a peg has let go of the pointer.
bool SpinWheel::PassPegs(float angle) {
    // The count rises as the angle falls. With sections of 36 degrees, angle 0 gives about 0.39
    // and -22 gives 1: the peg sits half a section away, at 18, and holds on for kSlip more.
    const float before = std::exchange(pegs, 0.5f - (angle + kSlip) / anglePerItem);
    const float untilNext = (std::floor(pegs) + 1 - pegs) * anglePerItem;
    // A peg pushes from 13 degrees away, up to the full 26 as it lets go. Farther off this value
    // is negative and the spring wins.
    bend = std::max(bend * std::exp(-kSpringBack * Clock::FrameTime()), kMostBend * (1 - untilNext / kReach));
    pointer->SetLocalRotation({0, 0, bend});
    return std::floor(pegs) > std::floor(before);
}

}  // namespace com::brenk::merge_game

/*
 * Moves values of scene objects over time. The calls at the end pack a getter, a setter and a way
 * into a state, which joins one list that Tweens::Step works through once a frame. The Tween
 * handed back shares that state, so calls chained to it change the motion already listed. The
 * start value is read when a value is first set, not when the tween is made. Ending only marks a
 * state as over; Step takes it off the list.
 */
#include "engine/motion/Tween.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <optional>

#include "engine/app/Clock.h"
#include "engine/app/Random.h"
#include "engine/motion/Vectors.h"
#include "engine/ui/Rect.h"

namespace engine {

struct Tween::State {
    Tweens::Value value;
    Tweens::Way way;
    float seconds;
    double begun;
    Curve ease = Ease::OutQuad;
    float times = 1;
    bool isInRealTime = false;
    bool isSwing = false;
    bool isOver = false;
    std::optional<vec4> start;
    Callback done;

    double Now() const { return isInRealTime ? Clock::RealTime() : Clock::GameTime(); }

    // `runs` counts the passes so far, and its fraction is the part of the way. With 0.5 seconds
    // and 3 times, 1.2 seconds in gives 2.4 and so part 0.4; at 1.5 seconds it is 3 and ends.
    // Without a duration it ends at the first step, even when looped endlessly.
    void Step() {
        const double runs = seconds > 0 ? (Now() - begun) / seconds : times;
        if (runs >= times)
            End();
        else if (!Set(float(runs - std::floor(runs))))
            Stop();
    }

    void End() {
        // Marked first, so that a Complete from within the setter or the completion finds nothing
        // running. The completion is moved out before it runs, and is left out when the last value
        // couldn't be set.
        isOver = true;
        if (Set(1)) std::exchange(done, {})();
    }

    void Stop() {
        isOver = true;
        done = {};
    }

private:
    // Puts the value where it belongs at a part of the way. False when its object is gone or the object's code fails.
    bool Set(float part) {
        if (!value.owner) return false;
        bool isSet = false;
        RunStep("a tween", [&] {
            // Read once and kept, so that each loop goes from the same value.
            if (!start) start = value.get();
            value.set(way(*start, ease(part)));
            isSet = true;
        });
        // The setter may run code that removes the owner, so it is asked again.
        return isSet && value.owner;
    }
};

namespace {

// In the order in which they were made.
std::vector<std::shared_ptr<Tween::State>>& Running() {
    // The shared pointer keeps a tween going when its handle is dropped. New ones go to the back,
    // so the later of two on one value writes last.
    static std::vector<std::shared_ptr<Tween::State>> running;
    return running;
}

}  // namespace

Tween Tween::With(Curve ease) const {
    state->ease = std::move(ease);
    return *this;
}

Tween Tween::Then(Callback done) const {
    state->done = std::move(done);
    return *this;
}

Tween Tween::InRealTime() const {
    state->isInRealTime = true;
    // The start was taken on the game clock and has to be taken anew, since times of two clocks
    // can't be compared.
    state->begun = state->Now();
    return *this;
}

Tween Tween::Loop(int times) const {
    state->times = times > 0 ? float(times) : INFINITY;
    return *this;
}

void Tween::Kill() {
    if (state) state->Stop();
}

void Tween::Complete() {
    if (!IsRunning()) return;
    auto alive = state;  // the completion may replace this handle
    alive->End();
}

bool Tween::IsRunning() const { return state && !state->isOver && state->value.owner; }

Wait Tween::operator co_await() const {
    // The copied handle keeps the state alive while the routine waits. A kill or the loss of the
    // owner ends the wait too.
    const auto isOver = [one = *this] { return !one.IsRunning(); };
    return Until(isOver);
}

Tween Tweens::Start(Value value, Way way, float seconds) {
    Tween tween;
    tween.state = std::make_shared<Tween::State>();
    Tween::State& state = *tween.state;
    state.value = std::move(value);
    state.way = std::move(way);
    state.seconds = seconds;
    state.begun = state.Now();
    Running().push_back(tween.state);
    return tween;
}

Tween Tweens::Start(Value value, vec4 to, float seconds) {
    return Start(
        std::move(value), [to](vec4 start, float part) { return Blend(start, to, part); }, seconds);
}

Tween Tweens::Swing(Value value, Way way, float seconds) {
    auto& running = Running();
    // The older swing is put at its end before the new one reads its start: a scale of 1 that a
    // punch has brought to 1.2 is back at 1 when the next punch begins. Values without a property
    // count as the same one within an object.
    const auto before = std::ranges::find_if(running, [&](const auto& one) {
        return one->isSwing && !one->isOver && one->value.object == value.object &&
               one->value.property == value.property;
    });
    // The extra pointer holds the state while its completion runs, which may start tweens and so
    // move the list's storage.
    if (before != running.end()) std::shared_ptr(*before)->End();
    Tween swing = Start(std::move(value), std::move(way), seconds);
    swing.state->isSwing = true;
    return swing;
}

void Tweens::Step() {
    auto& running = Running();
    const size_t count = running.size();  // those made meanwhile begin with the next frame
    bool isAnyOver = false;
    for (size_t i = 0; i < count; ++i) {
        // A copy, because callbacks may add to the list. Nothing is erased before the loop is
        // done, so the indices hold.
        const auto one = running[i];
        if (!one->isOver) one->Step();
        isAnyOver |= one->isOver;
    }
    if (isAnyOver) std::erase_if(running, [](const auto& one) { return one->isOver; });
}

void Tweens::KillAllOf(detail::AnyObject of) {
    // Only marks them, so the list keeps its length if a callback calls this during Step.
    for (const auto& one : Running())
        if (one->value.object == &of.object) one->Stop();
}

// --- What can be moved ---

namespace {

using Get = vec3 (GameObject::*)() const;
using Set = void (GameObject::*)(vec3);

Tweens::Value ValueOf(GameObject& object, Get get, Set set) {
    // The functions hold a plain reference to the object; State::Set asks the owner before it
    // calls them. The setter is also stored as the property, by which Swing tells position,
    // rotation and scale apart.
    return {AnyRef(&object), object, [&object, get] { return vec4((object.*get)(), 0); },
            [&object, set](vec4 now) { (object.*set)(vec3(now)); }, set};
}

Tweens::Value WorldPosition(GameObject& object) {
    return ValueOf(object, &GameObject::Position, &GameObject::SetPosition);
}
Tweens::Value LocalPosition(GameObject& object) {
    return ValueOf(object, &GameObject::LocalPosition, &GameObject::SetLocalPosition);
}
Tweens::Value Rotation(GameObject& object) {
    return ValueOf(object, &GameObject::LocalRotation, &GameObject::SetLocalRotation);
}
Tweens::Value Scale(GameObject& object) { return ValueOf(object, &GameObject::LocalScale, &GameObject::SetLocalScale); }

// A swing too short to be seen isn't made.
int SwingsIn(float seconds, int wished) { return std::clamp(int(seconds / 0.05f + 0.01f), 1, std::max(wished, 1)); }

Tween Punch(Tweens::Value value, vec3 by, float seconds, int wished, float elasticity) {
    // 10 wished swings in 0.3 seconds become 6, of 0.05 seconds each; there is at least one.
    const int swings = SwingsIn(seconds, wished);
    const auto way = [by, swings, elasticity](vec4 start, float part) {
        if (part <= 0 || part >= 1) return start;
        // With 4 swings, part 0.375 gives 1.5: the middle of swing 1, which is odd and so goes
        // backward. Its size is 0.75, and the value lies at the start minus 0.75 times the
        // elasticity times `by`.
        const float at = part * float(swings);
        const float swing = std::floor(at);
        const bool isBack = int(swing) % 2 == 1;
        const float size = (1 - swing / float(swings)) * std::sin(glm::pi<float>() * (at - swing));
        return start + vec4(by, 0) * size * (isBack ? -elasticity : 1);
    };
    return Tweens::Swing(std::move(value), way, seconds);
}

// Glides from point to point about the start value, nearer each time, and ends on it.
Tween Shake(Tweens::Value value, std::vector<vec4> offsets, float seconds) {
    offsets.insert(offsets.begin(), vec4(0));
    offsets.push_back(vec4(0));
    const auto way = [offsets = std::move(offsets)](vec4 start, float part) {
        const float at = Clamp01(part) * float(offsets.size() - 1);
        // Ten offsets make 12 points and 11 stretches, so part 0.5 lies at 5.5, halfway from point
        // 5 to point 6. At part 1 the limit keeps `last + 1` inside the list.
        const size_t last = std::min(size_t(at), offsets.size() - 2);
        return start + Blend(offsets[last], offsets[last + 1], at - float(last));
    };
    return Tweens::Swing(std::move(value), way, seconds);
}

std::vector<vec4> ShakeOffsets(float seconds, float strength, int wished, float angle, float randomness) {
    std::vector<vec4> offsets;
    const int swings = SwingsIn(seconds, wished);
    for (int i = 0; i < swings; ++i) {
        // Four swings of strength 1 reach 1, 0.75, 0.5 and 0.25.
        const float distance = strength * (1 - float(i) / float(swings));
        offsets.push_back(distance * vec4(std::cos(glm::radians(angle)), std::sin(glm::radians(angle)), 0, 0));
        angle += 180 + Random::Range(-randomness, randomness);
    }
    return offsets;
}

}  // namespace

Tween MoveTo(detail::AnyObject what, detail::AnyPlace to, float seconds) {
    return Tweens::Start(WorldPosition(what.object), vec4(to.point, 0), seconds);
}
Tween MoveLocalTo(detail::AnyObject what, vec3 to, float seconds) {
    return Tweens::Start(LocalPosition(what.object), vec4(to, 0), seconds);
}
Tween TurnTo(detail::AnyObject what, vec3 degrees, float seconds) {
    return Tweens::Start(Rotation(what.object), vec4(degrees, 0), seconds);
}
Tween ScaleTo(detail::AnyObject what, vec3 to, float seconds) {
    return Tweens::Start(Scale(what.object), vec4(to, 0), seconds);
}
Tween ScaleTo(detail::AnyObject what, float to, float seconds) { return ScaleTo(what, vec3(to), seconds); }

Tween JumpTo(detail::AnyObject what, detail::AnyPlace to, float height, float seconds) {
    const auto way = [to = vec4(to.point, 0), height](vec4 start, float part) {
        // The factor 4p(1 - p) is 0 at both ends and 1 in the middle: a height of 2 adds 1.5 at a
        // quarter of the way and 2 at half.
        return Blend(start, to, part) + vec4(0, height * 4 * part * (1 - part), 0, 0);
    };
    return Tweens::Start(WorldPosition(what.object), way, seconds);
}

Tween PulseScale(detail::AnyObject what, vec3 from, vec3 to, float seconds) {
    const auto way = [from = vec4(from, 0), to = vec4(to, 0)](vec4, float part) { return Blend(from, to, part); };
    return Tweens::Swing(Scale(what.object), way, seconds);
}

Tween PunchPosition(detail::AnyObject what, vec3 by, float seconds, int swings, float elasticity) {
    return Punch(LocalPosition(what.object), by, seconds, swings, elasticity);
}
Tween PunchRotation(detail::AnyObject what, vec3 by, float seconds, int swings, float elasticity) {
    return Punch(Rotation(what.object), by, seconds, swings, elasticity);
}
Tween PunchScale(detail::AnyObject what, vec3 by, float seconds, int swings, float elasticity) {
    return Punch(Scale(what.object), by, seconds, swings, elasticity);
}

Tween ShakePosition(detail::AnyObject what, float seconds, float strength, int swings, float randomness) {
    return Shake(LocalPosition(what.object),
                 ShakeOffsets(seconds, strength, swings, Random::Range(0.f, 360.f), randomness), seconds);
}
Tween ShakeScale(detail::AnyObject what, float seconds, float strength, int swings, float randomness) {
    return Shake(Scale(what.object), ShakeOffsets(seconds, strength, swings, Random::Range(0.f, 360.f), randomness),
                 seconds);
}
Tween ShakeRotation(detail::AnyObject what, float seconds, float degrees, int swings) {
    // Without randomness the offsets lie along x with changing sign, as 8, -6, 4, -2 for 8 degrees
    // and 4 swings. They are then moved to the third angle.
    std::vector<vec4> offsets = ShakeOffsets(seconds, degrees, swings, 0, 0);
    for (vec4& offset : offsets) offset = vec4(0, 0, offset.x, 0);
    return Shake(Rotation(what.object), std::move(offsets), seconds);
}

Tween SlideTo(Ref<Rect> rect, vec2 to, float seconds) {
    return ChangeTo(rect, &Rect::Position, &Rect::SetPosition, to, seconds);
}

Tween Count(detail::AnyObject host, float from, float to, float seconds, std::function<void(float)> set) {
    // Nothing is read from the host, it only bounds the tween's life: given a component, the count
    // ends with that component.
    return Tweens::Start({AnyRef(&host.named), host.object, [from] { return vec4(from); },
                          [set = std::move(set)](vec4 now) { set(now.x); }},
                         vec4(to), seconds);
}

}  // namespace engine

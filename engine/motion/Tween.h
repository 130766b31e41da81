#pragma once

#include <functional>

#include "engine/motion/Curve.h"
#include "engine/objects/Component.h"
#include "engine/pictures/Color.h"

namespace engine {

// A motion under way. It is made by one of the calls below and told in a row how to run:
//   MoveTo(item, cell, 0.5f).Then({this, &Cell::OnItemHome});
//   co_await ScaleTo(panel, 1, 0.3f).With(Ease::InOutExpo).InRealTime();
// It starts from the value that it finds when tweens are stepped next, and runs in game time unless it says otherwise.
// It ends silently with its object, but goes on while that is only switched off. Of two on one value the later one
// wins. Kept in a field, it can be stopped or asked; an empty or ended one is harmless.
class Tween {
public:
    Tween With(Curve ease) const;  // unless named: Ease::OutQuad
    Tween Then(Callback done) const;
    Tween InRealTime() const;
    Tween Loop(int times = 0) const;  // each time from the start value again; 0: endlessly

    void Kill();      // stops where it is, without its completion
    void Complete();  // jumps to the end, and runs its completion once
    bool IsRunning() const;
    Wait operator co_await() const;

    struct State;

private:
    friend class Tweens;
    std::shared_ptr<State> state;
};

class Rect;

namespace detail {

// Objects, their components, pointers and checked references: whatever is at hand names what is moved.
template <class T>
requires std::is_base_of_v<Referable, T> T& Named(T& one) { return one; }
template <class T> T& Named(T* one) { return one ? *one : throw AbsentReference(__PRETTY_FUNCTION__); }
template <class T> T& Named(const Ref<T>& one) { return *one; }

inline GameObject& ObjectOf(GameObject& object) { return object; }
inline GameObject& ObjectOf(Component& component) { return component.object; }

struct AnyObject {
    template <class T>
    requires requires(T& one) { Named(one); }
    AnyObject(T&& one) : named(Named(one)), object(ObjectOf(Named(one))) {}

    Referable& named;
    GameObject& object;
};

struct AnyPlace {
    AnyPlace(vec3 point) : point(point) {}
    AnyPlace(float x, float y, float z) : point(x, y, z) {}
    template <class T>
    requires std::is_convertible_v<T&, AnyObject> AnyPlace(T&& there) : point(AnyObject(there).object.Position()) {}

    vec3 point;
};

}  // namespace detail

// In the world; a place is a point, or where an object stands now.
Tween MoveTo(detail::AnyObject object, detail::AnyPlace to, float seconds);
Tween JumpTo(detail::AnyObject object, detail::AnyPlace to, float height, float seconds);

// Below the parent.
Tween MoveLocalTo(detail::AnyObject object, vec3 to, float seconds);
Tween TurnTo(detail::AnyObject object, vec3 degrees, float seconds);  // each angle by itself, so 360 is a whole turn
Tween ScaleTo(detail::AnyObject object, vec3 to, float seconds);
Tween ScaleTo(detail::AnyObject object, float to, float seconds);

// Pulses, punches and shakes come back to where they began. A new one on the same value first ends the one under way:
// so nothing grows by being touched often.

// From one size towards the other, as far as the ease says: usually a curve that ends where it began.
Tween PulseScale(detail::AnyObject object, vec3 from, vec3 to, float seconds);

// Swings to `by` and back again, less each time; with an elasticity below 1 less far to the other side.
Tween PunchPosition(detail::AnyObject object, vec3 by, float seconds, int swings = 10, float elasticity = 1);
Tween PunchRotation(detail::AnyObject object, vec3 by, float seconds, int swings = 10, float elasticity = 1);
Tween PunchScale(detail::AnyObject object, vec3 by, float seconds, int swings = 10, float elasticity = 1);

// Trembles about the value it has; `randomness` is how far, in degrees, a swing may miss the way straight back.
Tween ShakePosition(detail::AnyObject object, float seconds, float strength, int swings = 10, float randomness = 90);
Tween ShakeScale(detail::AnyObject object, float seconds, float strength, int swings = 10, float randomness = 90);
Tween ShakeRotation(detail::AnyObject object, float seconds, float degrees, int swings = 10);

// Any other number, point or colour of a component: a field, or what two of its operations get and set.
//   ChangeTo(bar, &Image::fillAmount, 0.7f, 0.3f)
template <class Host, class Class, class T>
Tween ChangeTo(Host&& host, T Class::*field, std::type_identity_t<T> to, float seconds);
template <class Host, class Class, class Got, class Set>
Tween ChangeTo(Host&& host, Got (Class::*get)() const, void (Class::*set)(Set), std::type_identity_t<Got> to,
               float seconds);

// Where a UI rectangle lies from its anchors.
Tween SlideTo(Ref<Rect> rect, vec2 to, float seconds);

// `ColorTo` changes a thing's `color`, `FadeTo` its `alpha`, or where it has none that of its `color`.
template <class Host> Tween ColorTo(Host&& drawn, Color to, float seconds);
template <class Host> Tween FadeTo(Host&& drawn, float alpha, float seconds);

// Hands every value between two numbers to `set`: Count(this, 0, 250, 0.65f, [=, this](float coins) { Show(coins); })
Tween Count(detail::AnyObject host, float from, float to, float seconds, std::function<void(float)> set);

// All tweens under way.
class Tweens {
public:
    static void KillAllOf(detail::AnyObject object);  // its components' as well
    static void Step();                               // once a frame

    // What a tween moves: a value of up to four numbers, and the way it goes from where it starts.
    struct Value {
        AnyRef owner;
        Ref<GameObject> object;
        std::function<vec4()> get;
        std::function<void(vec4)> set;
        void (GameObject::*property)(vec3) = nullptr;  // of the object, if it is one of its own
    };
    using Way = std::function<vec4(vec4 start, float part)>;
    static Tween Start(Value value, Way way, float seconds);
    static Tween Start(Value value, vec4 to, float seconds);
    static Tween Swing(Value value, Way way, float seconds);  // one that comes back
};

namespace detail {

template <class T> vec4 ToNumbers(const T& value) {
    if constexpr (std::is_same_v<T, float>)
        return {value, 0, 0, 0};
    else if constexpr (std::is_same_v<T, vec2>)
        return {value, 0, 0};
    else if constexpr (std::is_same_v<T, vec3>)
        return {value, 0};
    else
        return {value.r, value.g, value.b, value.a};
}
template <class T> T FromNumbers(vec4 numbers) {
    if constexpr (std::is_same_v<T, float>)
        return numbers.x;
    else if constexpr (std::is_same_v<T, vec2> || std::is_same_v<T, vec3>)
        return T(numbers);
    else
        return T{numbers.r, numbers.g, numbers.b, numbers.a};
}

}  // namespace detail

template <class Host, class Class, class T>
Tween ChangeTo(Host&& host, T Class::*field, std::type_identity_t<T> to, float seconds) {
    Class* on = &detail::Named(host);
    return Tweens::Start({AnyRef(on), &on->object, [=] { return detail::ToNumbers(on->*field); },
                          [=](vec4 now) { on->*field = detail::FromNumbers<T>(now); }},
                         detail::ToNumbers(to), seconds);
}

template <class Host, class Class, class Got, class Set>
Tween ChangeTo(Host&& host, Got (Class::*get)() const, void (Class::*set)(Set), std::type_identity_t<Got> to,
               float seconds) {
    Class* on = &detail::Named(host);
    return Tweens::Start({AnyRef(on), &on->object, [=] { return detail::ToNumbers((on->*get)()); },
                          [=](vec4 now) { (on->*set)(detail::FromNumbers<Got>(now)); }},
                         detail::ToNumbers(to), seconds);
}

template <class Host> Tween ColorTo(Host&& drawn, Color to, float seconds) {
    return ChangeTo(drawn, &std::remove_reference_t<decltype(detail::Named(drawn))>::color, to, seconds);
}

template <class Host> Tween FadeTo(Host&& drawn, float alpha, float seconds) {
    auto* on = &detail::Named(drawn);
    if constexpr (requires { on->alpha; })
        return ChangeTo(*on, &std::remove_pointer_t<decltype(on)>::alpha, alpha, seconds);
    else
        return Tweens::Start(
            {AnyRef(on), &on->object, [=] { return vec4(on->color.a); }, [=](vec4 now) { on->color.a = now.x; }},
            vec4(alpha), seconds);
}

}  // namespace engine

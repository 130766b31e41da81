#pragma once

#include <coroutine>
#include <functional>
#include <memory>
#include <type_traits>

#include "engine/objects/Ref.h"

namespace engine {

class Component;

// Stands as the first argument of a routine that isn't a member function: the component it runs on and ends with.
//   static Routine WaitTime(RoutineHost host, float seconds, Callback then);
struct RoutineHost {
    RoutineHost(Component& host) : component(&host) {}
    Component* component;
};

namespace detail {

// One routine from its making to its end.
struct RoutineState {
    std::coroutine_handle<> frame;
    Component* host = nullptr;          // alive as long as the routine hasn't ended
    std::weak_ptr<RoutineState> outer;  // the routine that waits for this one as a part of it
    std::shared_ptr<RoutineState> inner;
    enum { Made, Running, Stopping, Ended } phase = Made;
    bool isInStep = false;
    bool hasFailed = false;

    static void JoinHost(const std::shared_ptr<RoutineState>& routine);
    void LeaveHost();
};

bool Begin(std::shared_ptr<RoutineState> routine);  // runs it up to its first wait; true when it has ended
void Stop(std::shared_ptr<RoutineState> routine);

}  // namespace detail

// A member function of a component that tells its waits as they come:
//   Routine LoadingView::ShowTips() { for (;;) { ShowRandomTip(); co_await Seconds(5); } }
// Calling makes it; `RoutineRun::StartOnce`, `Restart` or `Component::Start` begins it, and it runs at once up to its
// first wait. It ends with its component: deactivating or destroying the object ends it where it stands.
class [[nodiscard]] Routine {
public:
    struct promise_type {
        template <class Host, class... Args> promise_type(Host& host, Args&...) {
            if constexpr (std::is_same_v<std::remove_cv_t<Host>, RoutineHost>)
                state->host = host.component;
            else
                state->host = &host;
        }

        Routine get_return_object() {
            state->frame = std::coroutine_handle<promise_type>::from_promise(*this);
            return Routine(state);
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception();  // ends the whole routine with one line in the log

        std::shared_ptr<detail::RoutineState> state = std::make_shared<detail::RoutineState>();
    };

    Routine(Routine&& other) noexcept = default;
    ~Routine();

    // Waiting for another routine runs it as a part of this one: `co_await Fade(textTips, 0)`.
    struct Part {
        std::shared_ptr<detail::RoutineState> inner;
        bool await_ready() const { return false; }
        bool await_suspend(std::coroutine_handle<promise_type> outer);
        void await_resume() const {}
    };
    Part operator co_await() && { return {std::move(state)}; }

private:
    friend class RoutineRun;
    explicit Routine(std::shared_ptr<detail::RoutineState> state) : state(std::move(state)) {}
    std::shared_ptr<detail::RoutineState> state;
};

// A routine under way, kept by whoever wants to stop it or to ask about it. An empty or ended one is harmless.
class RoutineRun {
public:
    void StartOnce(Routine routine);  // while one is running, that one goes on and the new one is dropped
    void Restart(Routine routine);    // stops the running one first
    void Stop();
    bool IsRunning() const;
    explicit operator bool() const { return IsRunning(); }

private:
    std::shared_ptr<detail::RoutineState> state;
};

// What a routine can wait for. A wait of n seconds ends in the first frame whose clock has reached start + n, never in
// the frame in which it began.
struct Wait {
    enum class Kind { Frame, GameTime, RealTime, EndOfFrame, Condition } kind;
    float seconds = 0;
    std::function<bool()> condition = {};

    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<Routine::promise_type> routine);
    void await_resume() const {}
};

inline Wait NextFrame() { return {Wait::Kind::Frame}; }
inline Wait Seconds(float seconds) { return {Wait::Kind::GameTime, seconds}; }
inline Wait RealSeconds(float seconds) { return {Wait::Kind::RealTime, seconds}; }
inline Wait EndOfFrame() { return {Wait::Kind::EndOfFrame}; }
template <class Condition> Wait Until(Condition&& condition);
inline Wait Ended(RoutineRun run) {  // another routine, started on its own
    const auto isOver = [run] { return !run.IsRunning(); };
    return Until(isOver);
}

namespace detail {
// GCC 12 destroys twice what a lambda holds that is written within a `co_await`. With numbers and references that does
// no harm; one that holds a text, a list or a curve gets a name first.
template <class Step>
constexpr bool kMayStandInAwait =
    std::is_lvalue_reference_v<Step> || std::is_trivially_destructible_v<std::remove_cvref_t<Step>>;

void ResumeDueWaits();
void ResumeEndOfFrameWaits();
}  // namespace detail

template <class Condition> Wait Until(Condition&& condition) {
    static_assert(detail::kMayStandInAwait<Condition>, "give this lambda a name first: const auto isOver = [=] ...");
    return {Wait::Kind::Condition, 0, std::forward<Condition>(condition)};
}

}  // namespace engine

template <class Host, class... Args> struct std::coroutine_traits<engine::Routine, Host, Args...> {
    static_assert(std::is_base_of_v<engine::Component, std::remove_cvref_t<Host>> ||
                      std::is_same_v<engine::RoutineHost, std::remove_cvref_t<Host>>,
                  "a routine is a member function of a component, or begins with a RoutineHost");
    static_assert(((!std::is_reference_v<Args> && !std::is_pointer_v<Args>)&&...),
                  "a routine takes its arguments by value; keep a scene object as Ref<T>");
    using promise_type = engine::Routine::promise_type;
};

/*
 * Runs coroutines in steps between their waits. Begin ties a routine to its host and Step resumes
 * it; at a wait, await_suspend puts it into `waiting`, from where ResumeWaits takes it once the
 * wait is over. A routine awaited by another is linked to it through inner and outer, so that
 * Finish can let the outer one go on. Finish also destroys the frame of every routine that took a
 * step.
 */
#include "engine/waits/Routine.h"

#include <algorithm>
#include <deque>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/objects/Component.h"

namespace engine {

namespace {

using State = detail::RoutineState;
using StatePtr = std::shared_ptr<State>;

struct Waiting {
    StatePtr routine;
    Wait wait;
    // On the clock of its kind: Seconds(5) begun at game time 10 is due at 15. The other kinds
    // don't read it.
    double due;
    int begunInFrame;
};

// In the order in which they began to wait.
std::deque<Waiting> waiting;
// Set by Stop, so that the next ResumeDueWaits also looks at time waits that aren't due and drops
// the stopped ones.
bool hasStoppedOnes = false;  // among them

bool IsForTime(const Waiting& one) { return one.wait.kind == Wait::Kind::GameTime || one.wait.kind == Wait::Kind::RealTime; }

bool IsOver(const Waiting& one) {
    switch (one.wait.kind) {
        case Wait::Kind::GameTime:
            return Clock::GameTime() >= one.due;
        case Wait::Kind::RealTime:
            return Clock::RealTime() >= one.due;
        case Wait::Kind::Condition:
            return one.wait.condition();
        default:
            return true;
    }
}

// Takes the pointer by value: destroying the frame destroys the promise and its share of the
// state, which is still read afterwards.
void Finish(StatePtr routine);

// Runs the routine up to its next wait or its end.
void Step(const StatePtr& routine) {
    routine->isInStep = true;
    routine->frame.resume();
    routine->isInStep = false;
    if (routine->phase == State::Stopping || routine->frame.done()) Finish(routine);
}

// Forgets the routine, and lets the one that it is a part of go on.
void Finish(StatePtr routine) {
    const bool wasStopped = routine->phase == State::Stopping;
    // Set before the inner one is stopped, whose own Finish then finds no running outer one to
    // resume.
    routine->phase = State::Ended;
    routine->LeaveHost();
    if (auto inner = std::move(routine->inner)) detail::Stop(inner);
    auto outer = routine->outer.lock();
    routine->outer.reset();
    std::exchange(routine->frame, {}).destroy();

    if (!outer || outer->phase != State::Running || outer->inner != routine) return;
    outer->inner = nullptr;
    if (routine->hasFailed) {
        outer->hasFailed = true;
        // A failure climbs outwards: each outer routine is marked and stopped in turn.
        return detail::Stop(outer);
    }
    // Its await_suspend is still on the stack and lets it go on by returning false; resuming it
    // here too would resume a coroutine that isn't suspended.
    if (outer->isInStep) return;  // it hasn't begun to wait
    // After a stop the outer one goes on in a later frame, not inside the call of whoever stopped
    // the inner one.
    if (wasStopped)
        waiting.push_back({outer, NextFrame(), 0, Clock::FrameNumber()});
    else
        Step(outer);
}

void ResumeWaits(bool atEndOfFrame) {
    const bool mayHaveStopped = !atEndOfFrame && std::exchange(hasStoppedOnes, false);
    const size_t count = waiting.size();  // what begins to wait from here on isn't due yet
    for (size_t i = 0; i < count; ++i) {
        // Stays valid while steps add waits, as a deque's push_back moves no elements.
        Waiting& one = waiting[i];
        const bool isForEnd = one.wait.kind == Wait::Kind::EndOfFrame;
        if (isForEnd != atEndOfFrame) continue;
        if (!mayHaveStopped && IsForTime(one) && !IsOver(one)) continue;  // most wait on, and cost no more than this
        if (!one.routine || one.routine->phase != State::Running) {
            one.routine = nullptr;
            continue;
        }
        // Only a wait for the end of the frame may end in the frame in which it began.
        if (!isForEnd && one.begunInFrame == Clock::FrameNumber()) continue;
        // Stays empty if the condition throws. Empty isn't equal to false, so the routine gets
        // past the next check and is stopped below.
        std::optional<bool> isOver;
        RunStep("a condition that a routine waits for", [&] { isOver = IsOver(one); });
        if (isOver == false || one.routine->phase != State::Running) continue;  // the condition may have ended it
        // Taken out first: the step may queue a new wait, and this emptied entry is erased after
        // the loop.
        StatePtr routine = std::exchange(one.routine, nullptr);
        if (isOver)
            Step(routine);
        else
            detail::Stop(routine);
    }
    std::erase_if(waiting, [](const Waiting& one) { return !one.routine; });
}

}  // namespace

Routine::~Routine() {
    // Only a routine that was never begun is cleaned up here; once begun, its frame belongs to
    // Begin and Finish.
    if (state && state->phase == State::Made && state->frame) std::exchange(state->frame, {}).destroy();
}

void Routine::promise_type::unhandled_exception() {
    state->hasFailed = true;
    detail::LogEndedStep(detail::NameOf("a routine", state->host));
}

bool Routine::Part::await_suspend(std::coroutine_handle<promise_type> outer) {
    const StatePtr& around = outer.promise().state;
    inner->outer = around;
    around->inner = inner;
    const bool hasEnded = detail::Begin(inner);
    // After a failure it stays suspended, so that the Step around it can finish it.
    return !hasEnded || inner->hasFailed;  // false: the outer one goes on at once
}

void Wait::await_suspend(std::coroutine_handle<Routine::promise_type> routine) {
    const double now = kind == Kind::GameTime ? Clock::GameTime() : Clock::RealTime();
    waiting.push_back({routine.promise().state, std::move(*this), now + seconds, Clock::FrameNumber()});
}

void RoutineRun::StartOnce(Routine routine) {
    if (!IsRunning()) Restart(std::move(routine));
}

void RoutineRun::Restart(Routine routine) {
    Stop();
    state = routine.state;  // before its first step, which may stop it or replace it here
    detail::Begin(routine.state);
}

void RoutineRun::Stop() {
    if (auto running = std::move(state)) detail::Stop(running);
}

bool RoutineRun::IsRunning() const { return state && state->phase == State::Running; }

namespace detail {

void RoutineState::JoinHost(const StatePtr& routine) { routine->host->routines.push_back(routine); }

void RoutineState::LeaveHost() {
    // Stop and Finish both come here; the second time there is nothing left to do.
    if (!host) return;
    std::erase_if(host->routines, [this](const StatePtr& one) { return one.get() == this; });
    host = nullptr;
}

bool Begin(StatePtr routine) {
    if (!routine || routine->phase != State::Made) return true;
    // On an inactive object the routine ends without running any of its body.
    if (!routine->host->object.IsActiveInHierarchy()) {
        routine->phase = State::Ended;
        std::exchange(routine->frame, {}).destroy();
        return true;
    }
    routine->phase = State::Running;
    State::JoinHost(routine);
    Step(routine);
    return routine->phase == State::Ended;
}

void Stop(StatePtr routine) {
    if (routine->phase != State::Running) return;
    routine->phase = State::Stopping;
    hasStoppedOnes = true;
    routine->LeaveHost();
    // A frame can't be destroyed while its code runs; Step finishes it at its next suspension.
    if (!routine->isInStep) Finish(routine);
}

void ResumeDueWaits() { ResumeWaits(false); }
void ResumeEndOfFrameWaits() { ResumeWaits(true); }

}  // namespace detail
}  // namespace engine

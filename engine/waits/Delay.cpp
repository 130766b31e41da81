/*
 * Keeps calls for later and makes them once their clock reaches the due time. A handle shares its
 * State with the waiting list, so Cancel empties the call for both; RunDelayedCalls makes the due
 * ones and then drops the emptied ones.
 */
#include "engine/waits/Delay.h"

#include <algorithm>

#include "engine/app/Clock.h"

namespace engine {

struct DelayedCall::State {
    Callback call;
    double due;
    bool isInGameTime;
    int begunInFrame;
};

namespace {
std::vector<std::shared_ptr<DelayedCall::State>>& WaitingCalls() {
    static std::vector<std::shared_ptr<DelayedCall::State>> waiting;
    return waiting;
}
}  // namespace

DelayedCall::DelayedCall(Callback call, double due, bool isInGameTime)
    : state(std::make_shared<State>(State{std::move(call), due, isInGameTime, Clock::FrameNumber()})) {
    WaitingCalls().push_back(state);
}

void DelayedCall::Cancel() {
    if (state) state->call = {};
}

bool DelayedCall::IsWaiting() const { return state && state->call; }

DelayedCall Delay(float realSeconds, Callback call) {
    return DelayedCall(std::move(call), Clock::RealTime() + realSeconds, false);
}

DelayedCall DelayInGameTime(float seconds, Callback call) {
    return DelayedCall(std::move(call), Clock::GameTime() + seconds, true);
}

void detail::RunDelayedCalls() {
    auto& waiting = WaitingCalls();
    const size_t count = waiting.size();  // those made by the calls below aren't due yet
    for (size_t i = 0; i < count; ++i) {
        // A copy of the pointer, as the call may add to the list and move its elements.
        auto one = waiting[i];
        const double now = one->isInGameTime ? Clock::GameTime() : Clock::RealTime();
        // Even a delay of 0 seconds waits for a later frame.
        if (one->begunInFrame == Clock::FrameNumber() || now < one->due) continue;
        // Emptied before it runs, so IsWaiting is already false within the call.
        std::exchange(one->call, {})();
    }
    std::erase_if(waiting, [](const auto& one) { return !one->call; });
}

}  // namespace engine

#pragma once

#include <memory>

#include "engine/waits/Callback.h"

namespace engine {

// A call that comes once, after a while. Unless it says so, it waits in real time.
class DelayedCall {
public:
    DelayedCall() = default;
    void Cancel();
    bool IsWaiting() const;

    struct State;

private:
    friend DelayedCall Delay(float, Callback);
    friend DelayedCall DelayInGameTime(float, Callback);
    DelayedCall(Callback call, double due, bool isInGameTime);
    std::shared_ptr<State> state;
};

DelayedCall Delay(float realSeconds, Callback call);
DelayedCall DelayInGameTime(float seconds, Callback call);

namespace detail {
void RunDelayedCalls();
}

}  // namespace engine

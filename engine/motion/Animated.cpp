#include "engine/motion/Animated.h"

#include <algorithm>
#include <utility>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"

namespace engine {

namespace {

std::vector<Animated*> playing;  // null for one that came to rest during `StepAll`
bool isStepping = false;

}  // namespace

void Animated::Wake() {
    if (!std::exchange(isAwake, true)) playing.push_back(this);
}

void Animated::Rest() {
    if (!std::exchange(isAwake, false)) return;
    if (isStepping)
        std::ranges::replace(playing, this, nullptr);
    else
        std::erase(playing, this);
}

void Animated::StepAll() {
    isStepping = true;
    const size_t count = playing.size();  // who begins now has its first step in the next frame
    for (size_t i = 0; i < count; ++i)
        if (Animated* one = playing[i])
            RunStep([&] { return Text(one->Class().name, " of \"", one->object.name, "\""); },
                    [&] { one->Step(Clock::FrameTime()); });
    isStepping = false;
    std::erase(playing, nullptr);
}

}  // namespace engine

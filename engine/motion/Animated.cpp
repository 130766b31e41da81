#include "engine/motion/Animated.h"

#include "engine/app/Clock.h"
#include "engine/app/Log.h"

namespace engine {

namespace {

std::vector<Ref<Animated>> playing;

}  // namespace

void Animated::OnActivated() { playing.push_back(this); }
void Animated::OnDeactivated() { std::erase(playing, this); }

void Animated::StepAll() {
    for (const auto& one : std::vector(playing))
        if (one && one->IsActive())
            RunStep([&] { return Text(one->Class().name, " of \"", one->object.name, "\""); },
                    [&] { one->Step(Clock::FrameTime()); });
}

}  // namespace engine

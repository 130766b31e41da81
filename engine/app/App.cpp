#include "engine/app/App.h"

#include "engine/app/Answers.h"
#include "engine/app/Clock.h"
#include "engine/motion/Tween.h"
#include "engine/objects/Life.h"
#include "engine/objects/Scenes.h"
#include "engine/sound/Sounds.h"
#include "engine/touch/Touches.h"
#include "engine/ui/Layout.h"
#include "engine/waits/Waits.h"

namespace engine {

void App::Frame(float seconds) {
    Clock::BeginFrame(seconds);
    detail::HandOverAnswers();
    Scenes::Step();
    Touches::Step();
    Life::StepStarted();
    Life::StepFrames();
    detail::ResumeDueWaits();
    Tweens::Step();
    detail::RunDelayedCalls();
    detail::ResumeEndOfFrameWaits();
    Life::StepDestroyed();
    Life::FreeMemory();
    Layout::Step();
    Sounds::Step();
}

}  // namespace engine

#pragma once

#include "engine/app/DateTime.h"

namespace engine {

// The one source of time. Game time is frame time × time scale, real time is frame time without the scale, and the wall
// clock is the device's local date and time.
class Clock {
public:
    static float FrameTime();      // of game time, at most 0.1 s
    static float RealFrameTime();  // at most 0.1 s
    static double GameTime();      // since the start of the process
    static double RealTime();
    static int FrameNumber();
    static DateTime Now();  // asked afresh at every call

    static void SetScale(float scale);  // 0 stops game time

    // The part of a motion that this frame covers: frame time ÷ duration, and 1 when the duration is 0 or less.
    static float Part(float duration) { return Part(FrameTime(), duration); }
    static float RealPart(float duration) { return Part(RealFrameTime(), duration); }

    // Begins a frame; called by the application alone.
    static void BeginFrame(double secondsSinceLast);

    // For tests: from now on the wall clock moves only by `BeginFrame` and `MoveWallClock`.
    static void UseFakeWallClock(DateTime now);
    static void MoveWallClock(TimeSpan by);

private:
    static float Part(float frameTime, float duration) { return duration > 0 ? frameTime / duration : 1; }
};

}  // namespace engine

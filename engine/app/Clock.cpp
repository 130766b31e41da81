/*
 * Turns the measured length of a frame into real and game time, kept in shared variables that
 * BeginFrame moves and the getters hand out, so they hold still within a frame. The wall clock is
 * separate: it asks the system at each call, until a fake time takes its place.
 */
#include "engine/app/Clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <optional>

namespace engine {

namespace {

constexpr double kLongestFrame = 0.1;  // so that a load or a stay in the background makes no jump

float scale = 1;
double frameTime = 0;
double realFrameTime = 0;
double gameTime = 0;
double realTime = 0;
int frameNumber = 0;
std::optional<DateTime> fakeNow;

}  // namespace

float Clock::FrameTime() { return float(frameTime); }
float Clock::RealFrameTime() { return float(realFrameTime); }
double Clock::GameTime() { return gameTime; }
double Clock::RealTime() { return realTime; }
int Clock::FrameNumber() { return frameNumber; }

void Clock::SetScale(float to) { scale = std::max(to, 0.f); }

void Clock::BeginFrame(double secondsSinceLast) {
    realFrameTime = std::clamp(secondsSinceLast, 0.0, kLongestFrame);
    // Limited again after scaling: at scale 3, a frame of 0.05 s would give 0.15 s and is cut to
    // 0.1.
    frameTime = std::min(realFrameTime * scale, kLongestFrame);
    realTime += realFrameTime;
    gameTime += frameTime;
    ++frameNumber;
    // Takes the unclamped seconds, so a fake wall clock also moves through a long pause in full.
    MoveWallClock(TimeSpan::Seconds(secondsSinceLast));
}

DateTime Clock::Now() {
    if (fakeNow) return *fakeNow;
    using namespace std::chrono;
    const auto now = system_clock::now();
    const auto second = floor<seconds>(now);
    const std::time_t whole = system_clock::to_time_t(second);
    std::tm local{};
    localtime_r(&whole, &local);
    return DateTime(local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec) +
           TimeSpan::Ticks(duration_cast<nanoseconds>(now - second).count() / 100);
}

void Clock::UseFakeWallClock(DateTime now) { fakeNow = now; }

void Clock::MoveWallClock(TimeSpan by) {
    if (fakeNow) *fakeNow += by;
}

}  // namespace engine

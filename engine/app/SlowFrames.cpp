#include "engine/app/SlowFrames.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <map>
#include <utility>
#include <vector>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"

namespace engine {

namespace {

double SlowLimit() {
    const char* milliseconds = std::getenv("SLOW_FRAMES");
    return milliseconds ? std::atof(milliseconds) / 1000 : 0;
}

double Watch(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// A whole frame is measured in processor time. Its clock takes longer to read than most parts of a frame last, so they
// are measured by the plain one.
double Worked() { return Watch(CLOCK_THREAD_CPUTIME_ID); }
double Passed() { return Watch(CLOCK_MONOTONIC); }

double begun = 0;
double within = 0;  // seconds of the parts that are over, in the part that goes on
std::map<std::string, double> parts;

std::string Milliseconds(double seconds) { return Text(int(seconds * 10000) / 10.0, " ms"); }

}  // namespace

const bool SlowFrames::areWatched = SlowLimit() > 0;

void SlowFrames::Begin() {
    if (!areWatched) return;
    begun = Worked();
    within = 0;
    parts.clear();
}

void SlowFrames::End() {
    if (!areWatched || begun == 0) return;
    const double all = Worked() - std::exchange(begun, 0);
    if (all < SlowLimit()) return;
    constexpr size_t kTold = 8;
    std::vector<std::pair<double, std::string>> worst;
    for (const auto& [part, seconds] : parts) worst.emplace_back(seconds, part);
    std::ranges::sort(worst, std::greater());
    std::string line = Text("slow frame at ", int(Clock::GameTime() * 10) / 10.0, " s: ", Milliseconds(all));
    for (size_t i = 0; i < std::min(worst.size(), kTold); ++i)
        line += Text(i ? ", " : " = ", Milliseconds(worst[i].first), " ", worst[i].second);
    if (worst.size() > kTold) line += Text(" and ", worst.size() - kTold, " more");
    std::puts(line.c_str());
}

double SlowFrames::Enter(double& around) {
    around = std::exchange(within, 0);
    return Passed();
}

double SlowFrames::Leave(double begin, double around) {
    const double all = Passed() - begin, own = all - within;
    within = around + all;
    return own;
}

void SlowFrames::Blame(std::string part, double seconds) { parts[std::move(part)] += seconds; }

}  // namespace engine

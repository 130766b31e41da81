/*
 * Times the stepping of running tweens alone; moving the clock on happens while the timer is
 * stopped.
 */
#include <benchmark/benchmark.h>

#include "engine/Engine.h"

using namespace engine;

namespace {

// What 300 items that glide home cost in each frame.
void Glide300(benchmark::State& state) {
    GameObject& board = GameObject::Make("Board");
    for (int i = 0; i < 300; ++i) MoveTo(GameObject::Make("Item", &board), {float(i), 0, 5}, 1e6f);
    for (auto _ : state) {
        state.PauseTiming();
        Clock::BeginFrame(0.016);
        state.ResumeTiming();
        Tweens::Step();
    }
    board.DestroyNow();
    // The tweens meet their destroyed items here, not within the time of a later benchmark.
    Tweens::Step();
}
BENCHMARK(Glide300)->Unit(benchmark::kMicrosecond);

}  // namespace

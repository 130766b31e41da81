#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <vector>

#include "bench/Now.h"
#include "engine/Engine.h"

// Runs the frames one by one; only `step` counts, `after` is what the renderer does with it.
template <class Step, class After> void MeasureFrames(benchmark::State& state, Step step, After after) {
    std::vector<double> times;
    for (auto _ : state) {
        const double begin = Worked();
        step();
        times.push_back(Worked() - begin);
        state.SetIterationTime(times.back());
        after();
    }
    std::ranges::sort(times);
    state.counters["median_ms"] = times[times.size() / 2] * 1000;
    state.counters["p99_ms"] = times[times.size() * 99 / 100] * 1000;
}

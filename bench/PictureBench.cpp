#include <benchmark/benchmark.h>

#include "bench/Now.h"
#include "engine/Engine.h"
#include "engine/pictures/making/Recipe.h"

using namespace engine;

namespace {

// Draws all pictures of the content as large as they are in the UI. A player's first start waits for some of them.
void DrawPictures(benchmark::State& state) {
    Recipe::Find("");
    const auto names = Recipe::Names();
    double slowest = 0;
    for (auto _ : state) {
        const double begin = Now();
        for (const std::string& name : names) {
            const double one = Now();
            benchmark::DoNotOptimize(Recipe::Find(name)->Draw(1));
            slowest = std::max(slowest, Now() - one);
        }
        state.SetIterationTime(Now() - begin);
    }
    state.counters["pictures"] = double(names.size());
    state.counters["slowest_ms"] = slowest * 1000;
}
BENCHMARK(DrawPictures)->Iterations(3)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace

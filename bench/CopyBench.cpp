/*
 * Measures how fast a template of one item can be copied onto a board, 10,000 copies a round. The
 * board is emptied with the timer stopped, so each round starts from none and only the copying
 * counts.
 */
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/objects/Life.h"

using namespace engine;

namespace {

// An item as the board has it: itself, its picture and a badge.
class BenchPart : public Component {
public:
    int level = 1;
    float weight = 2;
    std::string label = "corn";
    Ref<GameObject> badge;
    FIELDS_OF(Component, level, weight, label, badge)
};
REGISTER(BenchPart)

void CopyItems(benchmark::State& state) {
    const Template item("bench/Item");
    GameObject& board = GameObject::Make("Board");
    for (auto _ : state) {
        // The copies fill a square of 100 by 100: number 257 lands at x 57, z 2.
        for (int i = 0; i < 10'000; ++i) item.Copy(&board, {i % 100, 0, i / 100});
        state.PauseTiming();
        for (GameObject* each : board.Children()) each->DestroyNow();
        Life::FreeMemory();
        state.ResumeTiming();
    }
}
BENCHMARK(CopyItems)->Unit(benchmark::kMillisecond);

}  // namespace

BENCHMARK_MAIN();

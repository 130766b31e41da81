#include "bench/Game.h"
#include "bench/MemoryUse.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/core/time/Countdown.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/book/DiscoveryView.h"

// The game itself on a board of 3,000 cells and 1,500 items.
namespace {

constexpr int kGroup = 5, kProducers = 300;
constexpr int kCrops = 14, kCropLevel = 6, kHouses = 49, kHouseLevel = 6;

// Each area has fifty cells, in rows of ten.
BaseCell& CellOf(int number) {
    return *AreaManager::Instance->GetAreas()[size_t(number / 50)]->Cells()[size_t(number % 50)];
}

void StartBoard(benchmark::State& state) {
    Game game("bench/Field");
    for (auto _ : state) {
        game.Restart();
        state.SetIterationTime(game.secondsToStart);
    }
}
BENCHMARK(StartBoard)->Iterations(5)->UseManualTime()->Unit(benchmark::kMillisecond);

// Every tenth thing makes way for another: houses that are being built and crops that grow, or plain ones.
void Replace(bool areProducers) {
    for (int i = 0; i < kProducers; ++i) {
        BaseCell& cell = CellOf(i * 10);
        cell.RemoveItem(nullptr, 0);
        if (!areProducers) {
            const BaseItem& like = *CellOf(i * 10 + 1).Item();
            cell.AddItem(like.MyItemID(), like.Level());
            continue;
        }
        const bool isCrop = i % 3 == 0;
        const Json end = ToJson(Countdown(Clock::Now() + TimeSpan::Seconds(1800 + 7 * i)));
        const FieldMap underWay{{"EndTime", end}, {"IsInstantWokerUsed", true}, {"EndDate", end}, {"HarvestCount", 1}};
        cell.AddItem(isCrop ? kCrops : kHouses, isCrop ? kCropLevel : kHouseLevel, &underWay);
    }
}

// A frame of the board, with `kProducers` under way or without any.
void BoardFrame(benchmark::State& state) {
    Game game("bench/Field");
    Replace(state.range(0) > 0);
    game.Play(200);  // all have arrived
    game.MeasureFrames(state);
    state.counters["megabytes"] = MemoryUse::Now();
}
BENCHMARK(BoardFrame)->Arg(0)->Arg(kProducers)->Iterations(1000)->UseManualTime()->Unit(benchmark::kMillisecond);

// A merge with everything that it sets off at once. What it changed goes to the writer at the end of the frame: see
// StoreBench.
void MergeFive(benchmark::State& state) {
    Game game("bench/Field");
    int group = 0;
    for (auto _ : state) {
        std::vector<Ref<BaseCell>> cells;
        for (int i = 0; i < kGroup; ++i) cells.push_back(CellOf(group * 2 * kGroup + i));
        ++group;
        const double begin = Now();
        ItemUpgradeManager::Instance->UpgradeItem(cells, *cells.front());
        state.SetIterationTime(Now() - begin);
        for (int i = 0; i < 10; ++i) App::Frame(Game::kFrame);
    }
}
BENCHMARK(MergeFive)->Iterations(60)->UseManualTime()->Unit(benchmark::kMillisecond);

// The longest frame while the book opens, wherever it opens, once its pictures were seen.
void OpenBook(benchmark::State& state) {
    Game game("bench/Field");
    auto& book = *GameplayUIManager::Find<DiscoveryView>();
    const auto longestFrame = [](int frames) {
        double longest = 0;
        for (int i = 0; i < frames; ++i) {
            const double begin = Now();
            App::Frame(Game::kFrame);
            Screen::Prepare();
            longest = std::max(longest, Now() - begin);
        }
        return longest;
    };
    int opened = 0;
    const auto open = [&] {
        book.Show();
        book.OnTabButton(opened++ % 6);
        const double longest = longestFrame(60);
        book.Hide();
        longestFrame(60);
        return longest;
    };
    for (int tab = 0; tab < 6; ++tab) open();
    for (auto _ : state) state.SetIterationTime(open());
}
BENCHMARK(OpenBook)->Iterations(30)->UseManualTime()->Unit(benchmark::kMillisecond);

// The boards that players see, when all land is open and full: as close as they stand at the start, and from as far as
// one can go, where the whole island is in the window.
void IslandFrame(benchmark::State& state, const char* island, bool isFar) {
    Game game("GamePlay");
    game.Travel(island);
    game.FillLand();
    if (isFar) game.LookFromAfar();
    game.MeasureFrames(state);
    state.counters["travel_ms"] = game.secondsToTravel * 1000;
    state.counters["megabytes"] = MemoryUse::Now();
    state.counters["most_megabytes"] = MemoryUse::Most();
}
#define MEASURE_ISLAND(name, scene, isFar) \
    BENCHMARK_CAPTURE(IslandFrame, name, scene, isFar)->Iterations(1000)->UseManualTime()->Unit(benchmark::kMillisecond)
MEASURE_ISLAND(main, "GamePlay", false);
MEASURE_ISLAND(main_afar, "GamePlay", true);
MEASURE_ISLAND(event, "VolcanoIsle", false);
MEASURE_ISLAND(event_afar, "VolcanoIsle", true);
MEASURE_ISLAND(second, "MetaGamePlayScene", false);
MEASURE_ISLAND(second_afar, "MetaGamePlayScene", true);

}  // namespace

#include <benchmark/benchmark.h>

#include "game/core/save/PlayerData.h"

using namespace com::brenk::merge_game;

namespace {

// A board as a player has it: areas of 50 cells, each with an item.
PlayerData Board(int cells) {
    PlayerData data;
    for (int i = 0; i < cells; ++i) {
        auto cell = std::make_shared<CellConfig>();
        cell->isCellLock = false;
        cell->itemData = FieldMap{{"Level", i % 8}, {"ItemID", 40 + i % 20}, {"EndTime", "2026-06-01T12:00:00"}};
        data.SaveCellData(i / 50, i % 50, cell);
    }
    data.ToPieces();
    return data;
}

// A change of one cell, up to the text that is handed over to be saved.
void SaveOneCell(benchmark::State& state) {
    PlayerData data = Board(int(state.range(0)));
    auto cell = data.GetCellData(1, 7);
    for (auto _ : state) {
        cell->healCount++;
        data.SaveCellData(1, 7, cell);
        benchmark::DoNotOptimize(data.ToPieces());
    }
}
BENCHMARK(SaveOneCell)->Arg(300)->Arg(3000)->Unit(benchmark::kMicrosecond);

void WriteWholeRecord(benchmark::State& state) {
    const PlayerData data = Board(3000);
    for (auto _ : state) benchmark::DoNotOptimize(ToText(data));
}
BENCHMARK(WriteWholeRecord)->Unit(benchmark::kMillisecond);

// The plain thing that writing a whole record can't beat: copying its text.
void CopyWholeText(benchmark::State& state) {
    const std::string text = ToText(Board(3000));
    for (auto _ : state) {
        std::string copy = text;
        benchmark::DoNotOptimize(copy.data());
    }
}
BENCHMARK(CopyWholeText)->Unit(benchmark::kMillisecond);

void ReadWholeRecord(benchmark::State& state) {
    const std::string text = ToText(Board(3000));
    for (auto _ : state) {
        PlayerData data;
        FromText(text, data);
        benchmark::DoNotOptimize(data);
    }
}
BENCHMARK(ReadWholeRecord)->Unit(benchmark::kMillisecond);

}  // namespace

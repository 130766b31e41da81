#include <benchmark/benchmark.h>

#include <filesystem>
#include <fstream>

#include "engine/Engine.h"

using namespace engine;

namespace {

const std::string kFolder = std::filesystem::temp_directory_path() / "store-bench";

// The main record of a board with 3,000 cells: a megabyte in the pieces of 100 areas, of which one has changed.
class MainRecord {
public:
    MainRecord() : pieces(100, std::make_shared<std::string>(10'000, 'x')) { Settings::SetFolder(kFolder); }
    ~MainRecord() { Settings::SetFolder(""), std::filesystem::remove_all(kFolder); }

    void Change() {
        pieces[50] = std::make_shared<std::string>(10'000, 'y');
        Settings::SetText("PlayerData", pieces);
    }

private:
    TextPieces pieces;
};

void ChangeMainRecord(benchmark::State& state) {
    MainRecord record;
    for (auto _ : state) record.Change();
}
BENCHMARK(ChangeMainRecord)->Unit(benchmark::kMicrosecond);

void PutMainRecordOnDisk(benchmark::State& state) {
    MainRecord record;
    for (auto _ : state) {
        record.Change();
        Settings::Flush();
    }
}
BENCHMARK(PutMainRecordOnDisk)->Unit(benchmark::kMillisecond)->UseRealTime();

// The plain thing that putting the main record on disk can't beat.
void WritePlainMegabyte(benchmark::State& state) {
    const std::string text(1'000'000, 'x');
    for (auto _ : state) std::ofstream(kFolder, std::ios::binary) << text;
    std::filesystem::remove(kFolder);
}
BENCHMARK(WritePlainMegabyte)->Unit(benchmark::kMillisecond)->UseRealTime();

void ReadMainRecord(benchmark::State& state) {
    MainRecord record;
    record.Change();
    for (auto _ : state) {
        Settings::SetFolder(kFolder);
        benchmark::DoNotOptimize(Settings::GetText("PlayerData"));
    }
}
BENCHMARK(ReadMainRecord)->Unit(benchmark::kMillisecond);

}  // namespace

#include <benchmark/benchmark.h>

#include <filesystem>
#include <fstream>

#include "bench/Now.h"
#include "engine/Engine.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/core/time/Countdown.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/book/DiscoveryView.h"
#include "outside/local/Database.h"

using namespace com::brenk::merge_game;

// The game itself on a board of 3,000 cells and 1,500 items.
namespace {

constexpr float kFrame = 0.016f;
constexpr int kGroup = 5, kInFlight = 300, kProducers = 300;
constexpr int kCrops = 14, kCropLevel = 6, kHouses = 49, kHouseLevel = 6;

// Somebody wishes for ten things, and the jobs of a long day ask for merges and coins.
const std::pair<const char*, const char*> kAsked[] = {
    {"QuestData", R"({"questData":[{"questId":12,"count":30},{"questId":13,"count":12},{"questId":15,"count":6},
        {"questId":16,"count":20},{"questId":17,"count":2},{"questId":18,"count":6},{"questId":73,"count":1},
        {"questId":74,"count":1},{"questId":75,"count":1},{"questId":76,"count":1}]})"},
    {"currentTaskData", R"({"3":"{}","23":"{}","28":"{}","29":"{}","6":"{}","9":"{}","99":"{}"})"},
    {"dailyTaskDataConfig", R"({"endTime":"9999-01-01T00:00:00"})"}};

double Megabytes() {
    long pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return double(resident) * 4096 / 1e6;
}

// A game on that board, with a folder of its own.
class Game {
public:
    Game() {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
        Start();
    }
    ~Game() {
        App::End();
        std::filesystem::remove_all(folder);
    }

    void Restart() {
        App::End();
        Start();
    }

    // Ten in a row, in areas of fifty.
    BaseCell& Cell(int number) const {
        return *AreaManager::Instance->GetAreas()[size_t(number / 50)]->Cells()[size_t(number % 50)];
    }

    double secondsToStart = 0;

private:
    void Start() {
        Settings::SetFolder(folder);
        outside::Database::SetFolder(folder + "/outside");
        Settings::SetText("LastLoadedSceneName", "bench/Field");
        for (const char* over : {"CutScenePlayed", "TutorialPlayed"}) Settings::SetInt(over, 1);
        for (const auto& [key, record] : kAsked) Settings::SetText(key, record);
        StartOptions options;
        options.dataFolder = folder;
        options.size = {1920, 1080};
        options.isVisible = false;
        const double begin = Now();
        App::Start(options);
        while (!AreaManager::Instance || !Cell(0).HasItem()) App::Frame(kFrame);
        secondsToStart = Now() - begin;
        for (int i = 0; i < 200; ++i) App::Frame(kFrame);  // the loading view says farewell
    }

    const std::string folder = std::filesystem::temp_directory_path() / "merge-game-bench";
};

void StartBoard(benchmark::State& state) {
    Game game;
    for (auto _ : state) {
        game.Restart();
        state.SetIterationTime(game.secondsToStart);
    }
    state.counters["megabytes"] = Megabytes();
}
BENCHMARK(StartBoard)->Iterations(5)->UseManualTime()->Unit(benchmark::kMillisecond);

// Every tenth thing makes way for another: houses that are being built and crops that grow, or plain ones.
void Replace(const Game& game, bool areProducers) {
    for (int i = 0; i < kProducers; ++i) {
        BaseCell& cell = game.Cell(i * 10);
        cell.RemoveItem(nullptr, 0);
        if (!areProducers) {
            const BaseItem& like = *game.Cell(i * 10 + 1).Item();
            cell.AddItem(like.MyItemID(), like.Level());
            continue;
        }
        const bool isCrop = i % 3 == 0;
        const Json end = ToJson(Countdown(Clock::Now() + TimeSpan::Seconds(1800 + 7 * i)));
        const FieldMap underWay{{"EndTime", end}, {"IsInstantWokerUsed", true}, {"EndDate", end}, {"HarvestCount", 1}};
        cell.AddItem(isCrop ? kCrops : kHouses, isCrop ? kCropLevel : kHouseLevel, &underWay);
    }
    for (int i = 0; i < 200; ++i) App::Frame(kFrame);  // all have arrived
}

// With so many producers under way, and without any.
void BoardFrame(benchmark::State& state) {
    Game game;
    Replace(game, state.range(0) > 0);
    std::vector<double> times;
    int frame = 0;
    for (auto _ : state) {
        if (frame++ % 30 == 0)
            for (int i = 0; i < kInFlight; ++i)
                if (BaseItem* item = game.Cell(i * 10 + 1).Item()) {
                    item->object.SetPosition(item->MyCell().Position() + vec3(2, 0, 0));
                    item->ResetItemPosition();
                }
        const double begin = Now();
        App::Frame(kFrame);
        Screen::Prepare();
        times.push_back(Now() - begin);
        state.SetIterationTime(times.back());
        Screen::Show();  // else the renderer would gather all frames, and take the longer for each
    }
    std::ranges::sort(times);
    state.counters["median_ms"] = times[times.size() / 2] * 1000;
    state.counters["p99_ms"] = times[times.size() * 99 / 100] * 1000;
    state.counters["draw_calls"] = Screen::DrawCalls();
}
BENCHMARK(BoardFrame)->Arg(0)->Arg(kProducers)->Iterations(1000)->UseManualTime()->Unit(benchmark::kMillisecond);

// With everything that it sets off at once. What it changed goes to the writer at the end of the frame: see StoreBench.
void MergeFive(benchmark::State& state) {
    Game game;
    int group = 0;
    for (auto _ : state) {
        std::vector<Ref<BaseCell>> cells;
        for (int i = 0; i < kGroup; ++i) cells.push_back(game.Cell(group * 2 * kGroup + i));
        ++group;
        const double begin = Now();
        ItemUpgradeManager::Instance->UpgradeItem(cells, *cells.front());
        state.SetIterationTime(Now() - begin);
        for (int i = 0; i < 10; ++i) App::Frame(kFrame);
    }
}
BENCHMARK(MergeFive)->Iterations(60)->UseManualTime()->Unit(benchmark::kMillisecond);

// The longest frame while the book opens, wherever it opens, once its pictures were seen.
void OpenBook(benchmark::State& state) {
    Game game;
    auto& book = *GameplayUIManager::Find<DiscoveryView>();
    const auto longestFrame = [](int frames) {
        double longest = 0;
        for (int i = 0; i < frames; ++i) {
            const double begin = Now();
            App::Frame(kFrame);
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

}  // namespace

/*
 * Runs the whole game in a hidden window, so that benchmarks can drive it frame by frame. Each
 * start writes the settings and records that the game is to find, then plays frames until the
 * board has loaded. Travelling waits in much the same way for the next board, and filling the land
 * travels once more to the scene it is in. Start and Travel leave their times in public fields,
 * which the next call overwrites.
 */
#include "bench/Game.h"

#include <SDL.h>

#include <filesystem>

#include "bench/MemoryUse.h"
#include "game/core/realm/Realm.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/BaseView.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "outside/local/Database.h"

namespace {

// Saved records: ten quests are under way, and the day's tasks ask for merges, coins and more.
const std::pair<const char*, const char*> kAsked[] = {
    {"QuestData", R"({"questData":[{"questId":12,"count":30},{"questId":13,"count":12},{"questId":15,"count":6},
        {"questId":16,"count":20},{"questId":17,"count":2},{"questId":18,"count":6},{"questId":73,"count":1},
        {"questId":74,"count":1},{"questId":75,"count":1},{"questId":76,"count":1}]})"},
    {"currentTaskData", R"({"3":"{}","23":"{}","28":"{}","29":"{}","6":"{}","9":"{}","99":"{}"})"},
    {"dailyTaskDataConfig", R"({"endTime":"9999-01-01T00:00:00"})"}};

// The manager can exist before its areas have loaded, so both are checked.
bool IsThere() { return AreaManager::Instance && AreaManager::Instance->HasLoaded(); }

// Plain pointers, area by area. They belong to the board that stands now, so fetch them again
// after Travel.
std::vector<BaseCell*> AllCells() {
    std::vector<BaseCell*> cells;
    for (const auto& area : AreaManager::Instance->GetAreas())
        for (const auto& cell : area->Cells()) cells.push_back(cell.Get());
    return cells;
}

}  // namespace

Game::Game(std::string scene)
    : folder(std::filesystem::temp_directory_path() / "merge-game-bench"), scene(std::move(scene)) {
    // The last 0 keeps a value that the caller has set. This must come before any window opens,
    // and MemoryUse reads the variable without checking that it is there.
    setenv("GALLIUM_NOOP", "1", 0);  // what a graphics card does doesn't count; with 0 the processor draws
    MemoryUse::WeighEmptyWindow();
    // A run that was cut short may have left its folder behind, and its records would change this
    // start.
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    Start();
}

Game::~Game() {
    // Ending the game still flushes the settings into the folder, so the folder goes last.
    App::End();
    std::filesystem::remove_all(folder);
}

// Keeps the folder, unlike the constructor: the game finds what it saved before, apart from the
// entries that Start writes anew.
void Game::Restart() {
    App::End();
    Start();
}

void Game::Start() {
    Settings::SetFolder(folder);
    outside::Database::SetFolder(folder + "/outside");
    // A fixed date makes whatever depends on the day come out the same in each run.
    Clock::UseFakeWallClock({2026, 5, 30, 12});
    // The wanted scene goes in through the settings; `options` keeps its own default scene.
    Settings::SetText("LastLoadedSceneName", scene);
    for (const char* over : {"CutScenePlayed", "TutorialPlayed"}) Settings::SetInt(over, 1);
    for (const auto& [key, record] : kAsked) Settings::SetText(key, record);
    StartOptions options;
    options.dataFolder = folder;
    options.size = {1920, 1080};
    options.isVisible = false;
    const double begin = Now();
    App::Start(options);
    while (!IsThere()) App::Frame(kFrame);
    // Taken before the extra frames below, so they don't count.
    secondsToStart = Now() - begin;
    Play(200);  // the loading view says farewell
}

// `left` turns false once the old manager is destroyed. Without it the loop could end at once,
// since the old board still counts as loaded, above all when `to` is the scene we are in.
void Game::Travel(const std::string& to) {
    const Ref<AreaManager> left = AreaManager::Instance;
    const double begin = Now();
    SceneManager::Instance->UnloadAndLoadScene(SceneManager::CurrentScene(), to);
    while (left || !IsThere()) App::Frame(kFrame);
    secondsToTravel = Now() - begin;
    Play(200);
}

// All that a player would see is drawn.
void Game::Play(int frames) {
    while (frames-- > 0) App::Frame(kFrame), Screen::Draw();
}

// The areas are unlocked first and the scene is loaded again after that. Items and cells are
// collected only then, since those from before the journey are gone. `secondsToTravel` holds the
// time of this reload afterwards.
void Game::FillLand() {
    Tell(&TutorialManager::MakeTutorialPlayed);
    for (const auto& area : AreaManager::Instance->GetAreas()) Realm::Here().AddToUnlockArea(area->AreaId());
    Travel(SceneManager::CurrentScene());
    std::vector<BaseItem*> kinds;
    // At least one item must pass, as the remainder below divides by their number.
    for (BaseItem* item : AreaManager::Instance->GetAllItems())
        if (item->CanMoveItem() && item->CanMergeItem()) kinds.push_back(item);
    size_t next = 0;
    for (BaseCell* cell : AllCells()) {
        cell->SetIsBlock(false);
        cell->SetCellGraphics();
        // `next` moves on for occupied cells too, so the kind depends on the cell's number alone:
        // with 40 kinds, cell 43 gets kind 3.
        const BaseItem& like = *kinds[next++ % kinds.size()];
        if (cell->IsFree()) cell->AddItem(like.MyItemID(), like.Level());
    }
    CloseWindows();
}

// Windows that open by themselves come one after another.
void Game::CloseWindows() {
    // Each window that is closed starts the count again, so this ends after some 300 quiet frames
    // in a row, 4.8 seconds of game time.
    for (int quiet = 0; quiet < 300; ++quiet, Play(1))
        if (BaseView* open = BaseView::LastOpenView(); open && BaseView::IsAnyViewOpen()) open->Hide(), quiet = 0;
}

void Game::LookFromAfar() {
    // No event loop runs here, so the turn of the wheel goes straight to Touches. The frames after
    // it give the view time to get there.
    SDL_Event event{};
    event.type = SDL_MOUSEWHEEL;
    event.wheel.preciseY = -100;
    Touches::Read(event);
    Play(60);
}

void Game::MeasureFrames(benchmark::State& state) {
    const std::vector<BaseCell*> cells = AllCells();
    GameObject& camera = Camera::Main()->object;
    // Each frame sets the camera anew from this middle, so it can't wander off. One swing there
    // and back takes about 393 frames.
    const vec3 middle = camera.LocalPosition(), aside = camera.Right();
    int frame = 0;
    const auto play = [&] {
        camera.SetLocalPosition(middle + aside * std::sin(float(frame) * kFrame));
        App::Frame(kFrame);
        Screen::Prepare();
    };
    const auto letGlide = [&] {
        Screen::Show();  // else the renderer would gather all frames, and take the longer for each
        if (++frame % 30 != 0) return;
        // On a board of 3,000 cells these are 1, 11 and so on up to 2991. Moving them isn't
        // counted, but the frames in which they glide back are.
        for (size_t i = 1; i < cells.size(); i += 10)
            if (BaseItem* item = cells[i]->Item()) {
                // Measured from the cell and not from the item, so one that is still on its way
                // doesn't end up farther out.
                item->object.SetPosition(cells[i]->Position() + vec3(2, 0, 0));
                item->ResetItemPosition();
            }
    };
    ::MeasureFrames(state, play, letGlide);
    state.counters["draw_calls"] = Screen::DrawCalls();
}

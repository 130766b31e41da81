/*
 * Times a lively board against bare geometry, both through MeasureFrames, which counts the
 * thread's work in the first callback and leaves out the second. The board's first callback moves
 * the camera, runs a whole engine frame and prepares the pictures; the plain one hands SDL a
 * single list of triangles. Showing the result comes second in both. Each opens a hidden screen of
 * the same size and closes it at the end, so neither draws into the other's.
 */
#include <SDL.h>
#include <benchmark/benchmark.h>

#include <cmath>

#include "bench/Frames.h"

using namespace engine;

// One frame of a board with 3,000 cells and 1,500 items, while every item bobs, 300 glide and the camera pans: the
// update, and handing the pictures to the renderer. Beside it, the same number of plain quads with nothing around them.
namespace {

// The code divides these by each other to space things out, so kItems and kGliding must divide
// kCells evenly.
constexpr int kCells = 3000, kCellsInRow = 60, kItems = 1500, kGliding = 300, kFrames = 1000;
constexpr vec3 kFacing{35, -45, 0};  // the camera

class BenchBob : public Component {
public:
    // Sets the place outright instead of adding to it, so the bobbing can't drift. `turn` shifts
    // the wave, so that neighbours aren't in step.
    void OnFrame() override { object.SetLocalPosition({0, 0.05f * std::sin(float(Clock::GameTime()) * 3 + turn), 0}); }
    float turn = 0;
    FIELDS_OF(Component, turn)
};
REGISTER(BenchBob)

class BenchGlide : public Component {
public:
    void OnFrame() override {
        // Adds a small step each frame. The cosine turns negative for half of its round, so the
        // steps cancel out and the item swings about its place.
        object.SetLocalPosition(object.LocalPosition() + vec3(0.01f, 0, 0.007f) * std::cos(float(Clock::GameTime())));
    }
    FIELDS_OF(Component)
};
REGISTER(BenchGlide)

SpriteRenderer& Show(GameObject& object, const char* picture, SortingLayer layer) {
    auto& sprite = object.Add<SpriteRenderer>();
    sprite.picture = picture;
    sprite.layer = layer;
    return sprite;
}

void MakeBoard(GameObject& board) {
    constexpr const char* kPictures[] = {"sprout",        "corn",       "humming egg", "young tree", "house",
                                         "peeping chick", "mossy rock", "fallen log",  "bluebird",   "coin"};
    for (int i = 0; i < kCells; ++i) {
        // Centres the board near the origin: cell 125 is at x 125 % 60 - 30 = -25 and z 125 / 60 -
        // 25 = -23.
        const vec3 place(i % kCellsInRow - 30, 0, i / kCellsInRow - 25);
        GameObject& cell = GameObject::Make("Cell", &board);
        cell.SetLocalPosition(place);
        cell.SetLocalRotation(kFacing);
        Show(cell, "meadow tile", SortingLayer::Default);
        // 3000 / 1500 = 2, so each even cell goes on to get an item.
        if (i % (kCells / kItems)) continue;

        GameObject& item = GameObject::Make("Item", &board);
        item.SetLocalPosition(place);
        item.SetLocalRotation(kFacing);
        item.Add<SortingGroup>().layer = SortingLayer::ItemLayer;
        // The picture is an object of its own below the item: BenchBob sets its local position
        // while BenchGlide moves the item, and neither overwrites the other.
        GameObject& picture = GameObject::Make("Picture", &item);
        Show(picture, kPictures[i % 10], SortingLayer::ItemLayer);
        picture.Add<BenchBob>().turn = float(i);
        // Every tenth cell. Multiples of ten are even, so all 300 of them got past the check
        // above.
        if (i % (kCells / kGliding) == 0) item.Add<BenchGlide>();
    }
}

void Frame(benchmark::State& state) {
    Screen::OpenHidden({1920, 1080});
    GameObject& board = GameObject::Make("Board");
    MakeBoard(board);
    GameObject& camera = GameObject::Make("Camera", &board);
    camera.SetRotation(kFacing);
    camera.Add<Camera>().size = 22;  // it sees the whole board
    // One frame ahead of the measurement, so that starting the new components and the first
    // drawing aren't counted.
    App::Frame(0.016f), Screen::Draw();

    const double begin = Now();
    MeasureFrames(
        state,
        [&] {
            camera.SetPosition(camera.Right() * std::sin(float(Clock::GameTime())) - camera.Forward() * 80.f);
            App::Frame(0.016f);
            Screen::Prepare();
        },
        [] { Screen::Show(); });
    // By the wall clock over the whole run, with the showing included, unlike the time per
    // iteration, which is the thread's own work.
    state.counters["frames_per_second"] = double(state.iterations()) / (Now() - begin);
    state.counters["draw_calls"] = Screen::DrawCalls();
    board.DestroyNow();
    Screen::Close();
}
BENCHMARK(Frame)->Iterations(kFrames)->UseManualTime()->Unit(benchmark::kMillisecond);

void PlainQuads(benchmark::State& state) {
    Screen::OpenHidden({1920, 1080});
    Screen::Draw();
    SDL_Renderer* renderer = SDL_GetRenderer(SDL_GetWindowFromID(1));
    std::vector<SDL_Vertex> corners;
    std::vector<int> order;
    for (int i = 0; i < kCells + kItems; ++i) {
        // 75 quads in a row and 60 rows: the last one ends at 1874 by 1079, just inside the
        // screen.
        const float x = float(i % 75) * 25, y = float(i / 75) * 18;
        // Two triangles share the corners 0 and 2 of a quad. Quad 2 gives 8, 9, 10 and 8, 10, 11.
        for (int corner : {0, 1, 2, 0, 2, 3}) order.push_back(i * 4 + corner);
        for (vec2 at : {vec2(0, 0), vec2(24, 0), vec2(24, 17), vec2(0, 17)})
            corners.push_back({{x + at.x, y + at.y}, {90, 180, 90, 255}, {0, 0}});
    }
    MeasureFrames(
        state,
        [&] {
            SDL_RenderGeometry(renderer, nullptr, corners.data(), int(corners.size()), order.data(), int(order.size()));
        },
        [&] { SDL_RenderPresent(renderer); });
    Screen::Close();
}
BENCHMARK(PlainQuads)->Iterations(kFrames)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace

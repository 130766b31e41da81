#include "engine/pictures/Screen.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <climits>

#include "engine/app/Log.h"
#include "engine/app/SlowFrames.h"
#include "engine/pictures/Camera.h"
#include "engine/pictures/World.h"
#include "engine/pictures/making/Artist.h"
#include "engine/pictures/making/Fonts.h"
#include "engine/pictures/making/Pages.h"
#include "engine/pictures/making/Recipe.h"

namespace engine {

using glm::ivec2;
using glm::vec2;

namespace {

SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
bool isHidden = false;
bool wasStarted = false;  // whether the first frame has made the hidden window
ivec2 size{1920, 1080};
std::vector<void (*)(Painter&)> inFront;
Painter painter;

bool StartVideo(const char* driver) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, driver);
    return SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
}

// Without a display the library takes a driver that shows nothing.
bool HasDisplay() {
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    return driver != "offscreen" && driver != "dummy";
}

// For a window, beside panels and under its title bar.
ivec2 RoomOnDesktop() {
    constexpr int kTitleBar = 40;
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0) return ivec2(INT_MAX);
    return {room.w, room.h - kTitleBar};
}

bool MakeRenderer(uint32_t flags) {
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    renderer = SDL_CreateRenderer(window, -1, flags);
    if (renderer) Pages::Open(renderer);
    return renderer;
}

// Once the graphics card has lost the pages, they fill anew as things are drawn.
int SDLCALL WatchDevice(void*, SDL_Event* event) {
    if (event->type == SDL_RENDER_DEVICE_RESET || event->type == SDL_RENDER_TARGETS_RESET) Pages::Clear();
    return 0;
}

// Draws without a display: on the GPU's libraries if they are there, else by the processor alone.
void StartHidden() {
    const auto makeWindow = [] {
        window = SDL_CreateWindow("", 0, 0, size.x, size.y, 0);
        return window != nullptr;
    };
    if (StartVideo("offscreen") && makeWindow() && MakeRenderer(SDL_RENDERER_ACCELERATED)) return;
    Log("Drawing without a GPU: this takes longer.");
    if (window) SDL_DestroyWindow(window);
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    if (!StartVideo("dummy") || !makeWindow() || !MakeRenderer(SDL_RENDERER_SOFTWARE))
        LogError(Text("can't draw pictures: ", SDL_GetError()));
}

// While a window is dragged larger, its pictures are only stretched; they are drawn anew once it rests.
void FollowSize() {
    static int framesAtRest = 0;
    static ivec2 before{0};
    constexpr int kRest = 12;
    if (!isHidden) SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
    framesAtRest = size == before ? framesAtRest + 1 : 0;
    if (framesAtRest == kRest || before == ivec2(0) || isHidden) Pages::SetDetail(Screen::PixelsPerUnit());
    before = size;
}

void DrawAll() {
    FollowSize();
    Pages::Begin(painter.DrawCalls());
    painter.Begin(Screen::Size());
    const Camera* camera = Camera::Main();
    if (camera) {
        constexpr float kRim = 2;  // pictures have soft edges
        painter.Draw(camera->backdrop, {vec2(-kRim), Screen::Size() + kRim}, Flat());
        World::Draw(painter, *camera);
    }
    for (auto draw : inFront) draw(painter);

    Pages::Settle();
    const Color behind = camera ? camera->background : Color::Black;
    SDL_SetRenderDrawColor(renderer, ToByte(behind.r), ToByte(behind.g), ToByte(behind.b), 255);
    SDL_RenderClear(renderer);
    painter.Finish(renderer);
    if (!isHidden || SlowFrames::areWatched) Artist::Step();
}

bool IsReady() {
    if (isHidden && !std::exchange(wasStarted, true)) StartHidden();
    return renderer;
}

}  // namespace

bool Screen::OpenWindow(const std::string& title, ivec2 wanted) {
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // the click that brings it to the front counts as well
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    if (!HasDisplay()) {
        Close();
        return false;
    }
    uint32_t flags = SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    if (const ivec2 room = RoomOnDesktop(); wanted.x > room.x || wanted.y > room.y) {
        flags |= SDL_WINDOW_MAXIMIZED;
        wanted = room * 3 / 4;  // its size once it is no longer maximised
    }
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, wanted.x, wanted.y, flags);
    if (!window || !(MakeRenderer(SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC) || MakeRenderer(0))) {
        Close();
        return false;
    }
    SDL_AddEventWatch(WatchDevice, nullptr);
    SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
    return true;
}

void Screen::OpenHidden(ivec2 wanted) {
    if (wasStarted && wanted != size) Close();  // a hidden window can't grow
    size = wanted;
    isHidden = true;
}

void Screen::Close() {
    if (window) SDL_HideWindow(window);  // at once: the artist may take a while to stop
    Artist::Stop();
    Pages::Close();
    Fonts::Close();
    Recipe::Forget();
    if (renderer) SDL_DestroyRenderer(renderer);
    if (window) SDL_DestroyWindow(window);
    renderer = nullptr, window = nullptr;
    isHidden = wasStarted = false;
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool Screen::IsSeen() { return window && !isHidden; }

bool Screen::IsPutAway() { return SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN); }

void Screen::ComeToFront() {
    SDL_ShowWindow(window);  // as it was: to restore a maximised one makes it small
    SDL_RaiseWindow(window);
}

vec2 Screen::Size() { return size; }

float Screen::PixelsPerUnit() {
    const vec2 ratio = Size() / kLaidOutOn;
    return std::min(ratio.x, ratio.y);
}

float Screen::PixelsPerPoint() {
    int points = 0;
    if (window) SDL_GetWindowSize(window, &points, nullptr);
    return points > 0 ? float(size.x) / float(points) : 1;
}

void Screen::DrawInFront(void (*draw)(Painter&)) { inFront.push_back(draw); }

void Screen::Prepare() {
    if (IsReady()) DrawAll();
    SlowFrames::End();
}

void Screen::Show() {
    if (!renderer) return;
    SDL_RenderPresent(renderer);
    if (isHidden) Pages::Finish();  // the driver does so with frames that it shows
}

int Screen::DrawCalls() { return painter.DrawCalls(); }

bool Screen::SavePicture(const std::string& path) {
    if (!IsReady()) return false;
    DrawAll();
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormat(0, size.x, size.y, 24, SDL_PIXELFORMAT_RGB24);
    const bool isSaved =
        picture &&
        SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGB24, picture->pixels, picture->pitch) == 0 &&
        IMG_SavePNG(picture, path.c_str()) == 0;
    if (!isSaved) LogError(Text("can't write the picture \"", path, "\": ", SDL_GetError()));
    SDL_FreeSurface(picture);
    Show();
    return isSaved;
}

}  // namespace engine

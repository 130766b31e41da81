#include "engine/app/App.h"

#include <SDL2/SDL.h>
#include <pwd.h>
#include <unistd.h>

#include "engine/app/Answers.h"
#include "engine/app/Clock.h"
#include "engine/app/Device.h"
#include "engine/app/Doorbell.h"
#include "engine/app/Log.h"
#include "engine/app/SlowFrames.h"
#include "engine/data/Content.h"
#include "engine/motion/Animated.h"
#include "engine/motion/Tween.h"
#include "engine/objects/Life.h"
#include "engine/objects/Scenes.h"
#include "engine/pictures/Screen.h"
#include "engine/sound/Sounds.h"
#include "engine/store/Settings.h"
#include "engine/touch/Touches.h"
#include "engine/ui/Layout.h"
#include "engine/ui/TextField.h"
#include "engine/waits/Waits.h"

namespace engine {

namespace {

bool isQuitting = false;
bool isPaused = false;

double Now() { return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency()); }

void ReadEvents() {
    SDL_Event event;
    // In the background there is nothing to do but to wait for what comes next.
    while (isPaused ? SDL_WaitEvent(&event) : SDL_PollEvent(&event)) {
        const bool isWindow = event.type == SDL_WINDOWEVENT;
        if (event.type == SDL_QUIT) return App::Quit();
        if (event.type == SDL_APP_WILLENTERBACKGROUND) App::Pause(true);
        if (event.type == SDL_APP_DIDENTERFOREGROUND) App::Pause(false);
        if (isWindow) App::Pause(Screen::IsPutAway());  // each desktop tells of it in other words
        if (event.type == Doorbell::Sound()) Screen::ComeToFront();
        if (isWindow && event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Device::onFocus(false);
        if (isWindow && event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) Device::onFocus(true);
        Touches::Read(event);
        TextField::Read(event);
    }
}

// Sets HOME where it is missing, as when a service has started the game.
void FindHome() {
    if (const passwd* user = getpwuid(getuid())) setenv("HOME", user->pw_dir, 0);
}

// What keeps the game from starting, or nothing.
std::string TroubleAtStart(const StartOptions& options) {
    const bool isPicture = !options.screenshot.empty();
    if (!Content::Has("scenes/" + options.scene))
        return Text("There is no scene \"", options.scene, "\" in the folder ", Content::Folder(), ".");
    if (!options.dataFolder.empty()) Settings::SetFolder(options.dataFolder);
    // A picture may be taken while the game is played; it changes nothing.
    const std::string trouble = isPicture ? Settings::OpenToLook() : Settings::Open();
    if (!trouble.empty()) {
        Doorbell::Ring(Settings::Folder());
        return trouble;
    }
    if (isPicture || !options.isVisible)
        Screen::OpenHidden(options.size);
    else if (!Screen::OpenWindow(options.title, options.size))
        return "There is no display to open a window on. Try --screenshot FILE --after SECONDS to see the game.";
    return {};
}

int TakePicture(const StartOptions& options) {
    constexpr float kStep = 1 / 60.f;
    App::FinishLoading();
    for (float time = 0; time < options.after && !isQuitting; time += kStep) App::Frame(kStep);
    Screen::Draw();
    const bool isSaved = Screen::SavePicture(options.screenshot);
    App::End();
    return isSaved ? 0 : 1;
}

}  // namespace

int App::Run(const StartOptions& options) {
    if (!Start(options)) return 1;
    if (!options.screenshot.empty()) return TakePicture(options);

    // When the display goes away, as when somebody logs out, its library calls `exit` in the middle of anything. That
    // would take from the threads what they still use, so the game ends at once, as if it was killed.
    std::atexit([] {
        if (Screen::IsSeen()) std::_Exit(1);
    });
    Doorbell::Hang(Settings::Folder());
    double last = Now(), lastDrawn = 0;
    while (!isQuitting) {
        ReadEvents();
        const double now = Now();
        Frame(float(now - std::exchange(last, now)));
        // While something loads, its next step needn't wait for the next picture.
        if (IsLoading() && Now() - lastDrawn < 1.0 / Device::targetFrameRate) continue;
        Screen::Draw();
        const double rest = 1.0 / Device::targetFrameRate - 0.002 - (Now() - lastDrawn);
        if (rest > 0) SDL_Delay(Uint32(rest * 1000));
        lastDrawn = Now();
    }
    Doorbell::TakeDown();
    End();
    Settings::Close();
    return 0;
}

bool App::Start(const StartOptions& options) {
    isQuitting = isPaused = false;
    FindHome();
    if (const std::string trouble = TroubleAtStart(options); !trouble.empty()) {
        std::puts(trouble.c_str());
        return false;
    }
    Sounds::Start(options.isVisible && options.screenshot.empty());
    Scenes::SetBoot(options.scene);
    Scenes::Open(options.scene);
    return true;
}

void App::Frame(float seconds) {
    SlowFrames::Begin();
    Settings::Hold();
    Clock::BeginFrame(seconds);
    detail::HandOverAnswers();
    Scenes::Step();
    Touches::Step();
    Life::StepStarted();
    Life::StepFrames();
    detail::ResumeDueWaits();
    Tweens::Step();
    detail::RunDelayedCalls();
    Animated::StepAll();
    detail::ResumeEndOfFrameWaits();
    Life::StepDestroyed();
    Layout::Step();
    Life::FreeMemory();
    Sounds::Step();
    Settings::LetGo();
}

void App::Pause(bool toPaused) {
    if (isPaused == toPaused) return;
    isPaused = toPaused;
    if (isPaused) Touches::CancelAll();
    Sounds::Pause(isPaused);
    Life::TellPaused(isPaused);
    if (isPaused) Settings::Flush();
}

bool App::IsLoading() { return detail::HasAnswers() || Scenes::IsBusy(); }

void App::FinishLoading() {
    constexpr int kQuiet = 4;  // one load may lead to the next a few frames later
    for (int quiet = 0; quiet < kQuiet; quiet = IsLoading() ? 0 : quiet + 1) Frame(0);
}

void App::Quit() { isQuitting = true; }

void App::End() {
    Pause(true);  // who closes a window leaves the game just as one who puts his phone away
    Scenes::UnloadAll();
    Life::FreeMemory();
    Settings::Flush();
    Sounds::End();
    Screen::Close();
}

bool StartOptions::Read(int count, char** words) {
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        const char* value = i + 1 < count ? words[i + 1] : nullptr;
        bool isKnown = value != nullptr;
        if (word == "--screenshot" && value)
            screenshot = value;
        else if (word == "--after" && value)
            after = float(std::atof(value));
        else if (word == "--size" && value)
            isKnown = std::sscanf(value, "%dx%d", &size.x, &size.y) == 2 && size.x > 0 && size.y > 0;
        else if (word == "--data" && value)
            dataFolder = value;
        else if (word == "--scene" && value)
            scene = value;
        else
            isKnown = false;
        if (!isKnown) {
            std::puts(
                "./play [--screenshot FILE --after SECONDS] [--size WIDTHxHEIGHT] [--data FOLDER] [--scene NAME]");
            return false;
        }
        ++i;
    }
    return true;
}

}  // namespace engine

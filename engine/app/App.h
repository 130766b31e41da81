#pragma once

#include <optional>
#include <string>

#include <glm/vec2.hpp>

namespace engine {

// How the game was started.
struct StartOptions {
    std::string scene = "Intro";
    std::string dataFolder;  // for what the game remembers; empty: the usual place of the system
    glm::ivec2 size{1280, 720};
    bool isVisible = true;   // off: draws without a display
    std::string screenshot;  // writes this PNG after `after` seconds of play, then ends
    float after = 3;
};

// The running game: one window, one loop. A frame always goes the same way:
// clocks, answers, touches, started steps, frame steps, due waits, tweens and delayed calls, animators and particles,
// waits for the end of the frame, then objects are destroyed, the UI is laid out, and all is drawn.
class App {
public:
    static int Run(const StartOptions& options);
    static void Quit();

    // For tests and benches, which drive the frames themselves.
    static bool Start(const StartOptions& options);
    static void Frame(float seconds);
    static void Draw();
    static void End();  // every object gets its destroyed step, then everything is saved

    static void Pause(bool paused);
};

}  // namespace engine

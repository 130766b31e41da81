#pragma once

#include <glm/vec2.hpp>
#include <string>

namespace engine {

// How the game was started.
struct StartOptions {
    std::string title = "Merge Game";
    std::string scene = "Intro";
    std::string dataFolder;  // for what the game remembers; empty: the usual place of the system
    glm::ivec2 size{1280, 720};
    bool isVisible = true;   // off: draws without a display
    std::string screenshot;  // writes this PNG after `after` seconds of play, then ends
    float after = 3;

    // What stands on the command line: [--screenshot FILE --after SECONDS] [--size WxH] [--data FOLDER] [--scene NAME].
    // False, with a line that says how to use it, when it can't be understood.
    bool Read(int count, char** words);
};

// The running game: one window, one loop. A frame always goes the same way:
// clocks, answers, touches, started steps, frame steps, due waits, tweens and delayed calls, waits for the end of the
// frame, then objects are destroyed, the UI is laid out, and all is drawn.
class App {
public:
    static int Run(const StartOptions& options);
    static void Quit();  // at the end of this frame

    // For tests and benches, which drive the frames themselves. `Run` is made of these.
    static bool Start(const StartOptions& options);  // false, with a line that says why, when it can't
    static void Frame(float seconds);
    static bool IsLoading();      // a scene or a service's answer is on its way
    static void FinishLoading();  // frames without time, until nothing more comes
    static void End();            // every object gets its destroyed step, then everything is saved

    // In the background no frame runs.
    static void Pause(bool isPaused);
};

}  // namespace engine

#pragma once

#include <string_view>

namespace engine {

// Plays the sound events that content/sounds names. Each event sounds at most once at a time: a play while it sounds
// starts it again. An unknown event is a line in the log.
class Sounds {
public:
    // `higher` plays its notes so many steps up the scale: a merge can sound brighter the larger it is.
    static void Play(std::string_view event, int higher = 0);
    static void Stop(std::string_view event);     // fades out over the event's own time
    static void StopNow(std::string_view event);  // cuts it off
    static void Release(std::string_view event);  // forgets what was made to play it
    static bool IsPlaying(std::string_view event);
    static bool IsLooping(std::string_view event);
    static double PlayedAt(std::string_view event);  // for the last time, heard or not, in real time; never: -INFINITY

    // The game is in the background: all sounds wait.
    static void Pause(bool isPaused);

    // "bus:/Music" or "bus:/Sfx". What sounds there goes on unheard.
    static void SetMuted(std::string_view bus, bool isMuted);

    // Called by the application. Without an audio device there is one line in the log, and silence; a game that nobody
    // hears still tells of unknown events.
    static void Start(bool isHeard = true);
    static void Step();  // once a frame
    static void End();
};

}  // namespace engine

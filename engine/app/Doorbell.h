#pragma once

#include <cstdint>
#include <string>

namespace engine {

// Whoever starts a game that is open already, as by a tap on one of its reminders, rings at the open one. It comes to
// the front, and the new start ends.
class Doorbell {
public:
    static void Hang(const std::string& folder);  // for the game that is played in this folder
    static void TakeDown();
    static void Ring(const std::string& folder);  // where none hangs, nothing happens

    static uint32_t Sound();  // the type of the event that a ring becomes
};

}  // namespace engine

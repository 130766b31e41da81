#pragma once

#include "engine/sound/SoundEvent.h"

namespace engine {

// A finished sound: left and right in turn.
struct Recording {
    std::vector<int16_t> samples;
    float length = 0;  // seconds until a looping one begins its next turn, while this one rings on; 0: at its very end
};

// Plays an event's notes into memory. It touches nothing else, so it can run beside the game.
Recording Synthesize(const SoundEvent& event, int samplesPerSecond, int turn = 0, int higher = 0);

}  // namespace engine

#pragma once

#include <cstdint>
#include <string>

#include "engine/data/Json.h"

// Plays by chance. What it does next is always a step as cases have them, thought of by the ideas that each feature has
// beside its words: so a run that finds a fault is a case, which can be played again and made shorter.
namespace at_random {

enum class Who { Newcomer, Islander };

// The next step. The same seed and number give the same one, where all else is the same.
engine::Json NextStep(Who who, uint64_t seed, int number);

}  // namespace at_random

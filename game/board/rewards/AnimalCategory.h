#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The families of the second island's animals.
enum class AnimalCategory { Botany, Bird, Beast };

// How many animals of a family a chest holds.
struct AnimalProbabilityConfig {
    AnimalCategory animalCategory = AnimalCategory::Botany;
    int minCount = 0;
    int maxCount = 0;
    FIELDS(animalCategory, minCount, maxCount)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "engine/Engine.h"

// The game's own code speaks of the engine's things by their plain names.
namespace com::brenk::merge_game {
using namespace engine;
}

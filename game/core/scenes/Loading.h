#pragma once

#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

// The keys of all that a scene needs, with what the player has of past seasons.
inline Hook<std::vector<std::string>(const std::string& scene)> contentOfScene;

// The file of a key, which is a content file itself, a scene, or one of the assets.
std::string ContentFileOf(const std::string& key);

// For who measures how long loading takes: a scene or an asset begins to load, and is there.
inline Hook<void(const std::string& name)> loadingBegins;
inline Hook<void()> loadingEnds;

}  // namespace com::brenk::merge_game

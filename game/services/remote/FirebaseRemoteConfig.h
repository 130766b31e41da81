#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What can be changed from afar: records and feature flags by their keys.
class FirebaseRemoteConfig {
public:
    static bool IsFeatureEnable(const std::string& key);  // false for a flag that isn't there
};

}  // namespace com::brenk::merge_game

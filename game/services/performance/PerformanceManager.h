#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Records how long loading takes.
class PerformanceManager : public Manager<PerformanceManager> {
public:
    void LoadAssert(const std::string& assetName);
    void LoadScene(const std::string& sceneName);
    void CleanupLoadingScreen();

    FIELDS_OF(Manager<PerformanceManager>)
};

}  // namespace com::brenk::merge_game

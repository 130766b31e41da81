#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Reports how long scenes and assets take to load, while the flag "IsEnablePerformanceManager" is on.
class PerformanceManager : public Manager<PerformanceManager> {
public:
    void LoadAssert(const std::string& assetName);  // or a scene
    void CleanupLoadingScreen();                    // what began to load last is there

    FIELDS_OF(Manager<PerformanceManager>)

private:
    struct Load {
        std::string what;
        std::string scene;  // for which
        DateTime since;
    };
    std::optional<Load> load;
};

}  // namespace com::brenk::merge_game

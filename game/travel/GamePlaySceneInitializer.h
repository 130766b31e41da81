#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Starts what the main scene needs, one thing after another; then the loading view goes.
class GamePlaySceneInitializer : public Manager<GamePlaySceneInitializer> {
public:
    bool IsInit() const { return isInit; }

    void OnStarted() override;

    FIELDS_OF(Manager<GamePlaySceneInitializer>)

private:
    Routine StartUp();

    bool isInit = false;
};

}  // namespace com::brenk::merge_game

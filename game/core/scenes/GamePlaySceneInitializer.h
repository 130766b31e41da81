#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Starts what the main scene needs beside its board, and then the loading view goes.
class GamePlaySceneInitializer : public Manager<GamePlaySceneInitializer> {
public:
    bool IsInit() const { return isInit; }

    void OnStarted() override;

    FIELDS_OF(Manager<GamePlaySceneInitializer>)

private:
    bool isInit = false;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/UIManager.h"

namespace com::brenk::merge_game {

// The views of the boot scene, which live as long as the game runs: loading screens and the like.
class GlobalUIManager : public UIManager<GlobalUIManager> {
public:
    void OnCreated() override;
    void TellOfLoss();

    FIELDS_OF(UIManager<GlobalUIManager>)

private:
    void OnStoreTrouble();
    Routine TellOfTrouble();
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Shows its object, or hides it, while the tutorial is between two steps; outside them it does the opposite.
class TutorialObjectActivator : public Component {
public:
    void OnTutorialStepChange(int tutorialId, int tutorialStep);

    void OnStarted() override;

    FIELDS_OF(Component, startTutorialId, startTutorialStep, endTutorialId, endTutorialStep, active)

private:
    int startTutorialId = 0;
    int startTutorialStep = 0;
    int endTutorialId = 0;
    int endTutorialStep = 0;
    bool active = false;
};

}  // namespace com::brenk::merge_game

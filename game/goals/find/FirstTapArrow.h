#pragma once

#include "game/goals/find/MainUIPointer.h"
#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// An arrow at a button around the island. It shows from a step of the tutorial on, until the player has tapped that
// button for the first time.
class FirstTapArrow : public Referable {
public:
    void Start();  // waits for the step
    void Stop();
    void OnTapped();

    FIELDS(button, tutorialId, tutorialStep, key)

private:
    void OnTutorialStepStart(int id, int step);
    void OnTutorialStepComplete(int id, int step);
    void Show(bool isShown);

    MainUIPointer button = MainUIPointer::Market;
    int tutorialId = 0;
    int tutorialStep = 0;
    std::string key;          // of the settings: whether it was tapped
    bool isPointing = false;  // or about to
    Growth growth;
};

}  // namespace com::brenk::merge_game

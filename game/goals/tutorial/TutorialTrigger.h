#pragma once

#include "game/goals/tutorial/TutorialMono.h"

namespace com::brenk::merge_game {

// What begins a tutorial. It listens from the start of the scene until its tutorial is over.
class TutorialTrigger : public Referable {
public:
    virtual void Init(TutorialMono& owner) { tutorial = owner; }
    void OnComplete() { ear.Close(); }

    FIELDS()

protected:
    void StartTutorial();  // unless another one is running
    void StartDirectly() { tutorial->StartTutorial(0); }

    Ref<TutorialMono> tutorial;
    Ear ear;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/goals/tutorial/TutorialMono.h"

namespace com::brenk::merge_game {

// What begins a tutorial. It listens from the start of the scene until its tutorial is over.
class TutorialTrigger : public Referable {
public:
    virtual void Init(TutorialMono& owner) { tutorial = owner; }
    virtual void OnComplete() = 0;

    FIELDS()

protected:
    void StartTutorial();  // unless another one is running
    void StartDirectly() { tutorial->StartTutorial(0); }

    Ref<TutorialMono> tutorial;
};

}  // namespace com::brenk::merge_game

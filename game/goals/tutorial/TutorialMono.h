#pragma once

#include "game/goals/tutorial/TutorialThings.h"

namespace com::brenk::merge_game {

class BaseView;
class TutorialMono;
class TutorialTrigger;

// Takes the player's hands away for a moment. They are free again at the latest when this object is gone.
class HandsOff {
public:
    ~HandsOff() { GiveBack(); }
    void Take();
    void GiveBack();

private:
    bool isTaken = false;
};

// One step: what it does, all at once, and how long it rests before the next.
class TutorialStep : public Referable {
public:
    float NextStepWait() const { return isSkipped ? 0 : nextStepWait; }

    void Init(int tutorialId);
    void Active();  // at once, or when no window is in its way any more
    void Deactive();

    FIELDS(thingsTodo, nextStepWait, needsBoard)

private:
    bool MustWait() const;
    void ActiveStep();
    void OnViewHide(BaseView*);
    void OnViewHidden();
    void OnBoardChange(int, int, BaseCell*);
    void SkipIfPointless();

    std::vector<std::shared_ptr<TutorialThings>> thingsTodo;
    float nextStepWait = 0;
    bool needsBoard = false;  // a window would hide what it is about
    bool isUnderWay = false;
    bool isSkipped = false;
    Ear ear;  // for what changes on the board
    DelayedCall afterView, afterChange;
    HandsOff hands;
};

// What ties a tutorial to its game: the island, a live event or the second island.
class BaseTutorialMonoBehaviour : public Referable {
public:
    virtual void OnTutorialStepStart(int, int) {}          // tutorial, step
    virtual void SaveTutorialStep(int, int) {}             // the same
    virtual void OnTutorialStepComplete(int, int) {}       // the same
    virtual void OnTutorialStart(int) {}                   // tutorial
    virtual void SetCurruntTutorialNull(TutorialMono*) {}  // or to the one that begins
    virtual void OnTutorialComplete(int) {}                // tutorial
    virtual void InvokeCurruntStep(std::vector<TutorialStep>&, int) {}

    FIELDS()
};

// A few steps that belong together. It runs one after the other, and in between the player's hands are off.
class TutorialMono : public Component {
public:
    int TutorialId() const { return tutorialId; }
    int CurrentStep() const { return currentStep; }

    void Init();
    void StartTutorial(int index);
    void MoveToNextStep() { Start(GoOn(1)); }
    void MoveToStep(int step) { Start(GoOn(step - currentStep)); }  // the steps between have nothing left to teach
    void BreakOff();                                                // another one takes over
    void StopListening();                                           // nothing begins it any more

    FIELDS_OF(Component, tutorialId, trigger, baseTutorialMonoBehaviour, steps)
    OPERATIONS(MoveToNextStep, MoveToStep)

private:
    bool HasStep() const { return HasStep(currentStep); }
    bool HasStep(int step) const { return step >= 0 && step < int(steps.size()); }
    Routine Begin();
    Routine GoOn(int by);
    void EndTutorial();

    int tutorialId = 0;
    std::shared_ptr<TutorialTrigger> trigger;  // none: it only goes on where the player left it
    std::shared_ptr<BaseTutorialMonoBehaviour> baseTutorialMonoBehaviour;  // left out: that of the island
    std::vector<TutorialStep> steps;
    int currentStep = 0;
    HandsOff hands;
};

}  // namespace com::brenk::merge_game

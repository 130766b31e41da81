#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/tutorial/TutorialServerData.h"

namespace com::brenk::merge_game {

// Leads a new player through the first steps.
class TutorialManager : public SerializedManager<TutorialManager> {
public:
    // Whether everything is open to the player: the tutorial was played, or there is none.
    static bool IsOver() { return !Instance || Instance->isTutorialPlayed; }

    // Whether the main scene needn't wait for it any longer.
    static bool IsReady() { return true; }

    // The same for who can't know whether the scene has a tutorial.
    static bool IsPast(int tutorialId, int step) {
        return !Instance || Instance->IsTutorialStepComplete(tutorialId, step);
    }

    // All steps of all tutorials stand in one row.
    static int OrderOf(int tutorialId, int step) { return 100 * tutorialId + step; }

    bool isTutorialPlayed = false;
    TutorialServerData tutorialServerData;  // where the player stands

    bool IsTutorialRunning() const;
    bool IsTutorialMyTutorialStepRuuning(int tutorialId, int stepId) const;
    bool IsTutorialStepComplete(int tutorialId, int tutorialStepId) const;

    // Told of a step that starts or is over: tutorial, step.
    void RegisterOnTutorialStepStart(CallbackWith<int, int> callback) { onStepStart.Add(std::move(callback)); }
    void DeregisterOnTutorialStepStart(const CallbackWith<int, int>& callback) { onStepStart.Remove(callback); }
    void RegisterOnTutorialStepComplete(CallbackWith<int, int> callback) { onStepComplete.Add(std::move(callback)); }
    void DeregisterOnTutorialStepComplete(const CallbackWith<int, int>& callback) { onStepComplete.Remove(callback); }
    void OnTutorialStepStart(int tutorialId, int step) { onStepStart.Raise(tutorialId, step); }
    void OnTutorialStepComplete(int tutorialId, int step) { onStepComplete.Raise(tutorialId, step); }

    FIELDS_OF(SerializedManager<TutorialManager>)

private:
    Listeners<int, int> onStepStart;
    Listeners<int, int> onStepComplete;
};

}  // namespace com::brenk::merge_game

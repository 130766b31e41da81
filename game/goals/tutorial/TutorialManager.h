#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/save/TutorialServerData.h"

namespace com::brenk::merge_game {

class BaseCell;
class TutorialMono;

// Leads a new player through the first steps: small tutorials that follow one another, or begin when their time comes.
// It remembers which one is the last, and its step.
class TutorialManager : public Manager<TutorialManager> {
public:
    // Whether everything is open to the player: the tutorial was played, or there is none.
    static bool IsOver() { return !Instance || Instance->isTutorialPlayed; }

    // Whether a step is over. Where the scene has no tutorial, each one is.
    static bool IsPast(int tutorialId, int step) {
        return !Instance || Instance->IsTutorialStepComplete(tutorialId, step);
    }

    // All steps of all tutorials stand in one row.
    static int64_t OrderOf(int tutorialId, int step) { return int64_t(100) * tutorialId + step; }

    bool isTutorialPlayed = false;
    merge_game::TutorialServerData tutorialServerData;  // where the player stands

    bool IsTutorialRunning() const { return bool(currentTutorial); }
    bool IsTutorialComplete() const { return isTutorialPlayed; }
    bool IsTutorialStepComplete(int tutorialId, int tutorialStepId) const;  // a later one has begun
    bool IsTutorialMyTutorialRuuning(int tutorialId) const;
    bool IsTutorialMyTutorialStepRuuning(int tutorialId, int stepId) const;

    TutorialMono* CurrentTutorial() const { return currentTutorial.Get(); }
    void SetCurrentTutorial(TutorialMono* tutorial);
    const Template& HandPointerPrefab() const { return handPointerPrefab; }
    const Template& TutorialPointerPrefab() const { return tutorialPointerPrefab; }
    const Template& ButtonPrefab() const { return tutorialButton; }
    const Template& TutorialSelection() const { return tutorialSelection; }

    void SaveTutorialStep(int tutorialID, int step);
    int CanRestartTuroial() const { return tutorialServerData.tutorialVersion; }
    void SetCanRestartTuroial(int version);
    void NextStep(int tutorialId);
    void MakeTutorialPlayed();  // it is over, for ever
    void FindItemAndSetCamera(int itemId, int level);

    // Callbacks get a tutorial's id, or that and the number of a step.
    void RegisterOnTutorialStart(CallbackWith<int> callback) { onTutorialStart.Add(std::move(callback)); }
    void DeregisterOnTutorialStart(const CallbackWith<int>& callback) { onTutorialStart.Remove(callback); }
    void OnTutorialStart(int tutorialId) { onTutorialStart.Raise(tutorialId); }
    void RegisterOnTutorialComplete(CallbackWith<int> callback) { onTutorialComplete.Add(std::move(callback)); }
    void DeregisterOnTutorialComplete(const CallbackWith<int>& callback) { onTutorialComplete.Remove(callback); }
    void OnTutorialComplete(int tutorialId) { onTutorialComplete.Raise(tutorialId); }
    void RegisterOnTutorialStepStart(CallbackWith<int, int> callback) { onTutorialStepStart.Add(std::move(callback)); }
    void DeregisterOnTutorialStepStart(const CallbackWith<int, int>& callback) { onTutorialStepStart.Remove(callback); }
    void OnTutorialStepStart(int tutorialId, int step);
    void RegisterOnTutorialStepComplete(CallbackWith<int, int> callback) {
        onTutorialStepComplete.Add(std::move(callback));
    }
    void DeregisterOnTutorialStepComplete(const CallbackWith<int, int>& callback) {
        onTutorialStepComplete.Remove(callback);
    }
    void OnTutorialStepComplete(int tutorialId, int step) { onTutorialStepComplete.Raise(tutorialId, step); }
    // A callback that is added after the tutorial isn't called: ask `IsTutorialComplete` first.
    void RegisteronTutorialOver(Callback callback);
    void DeregisteronTutorialOver(const Callback& callback) { onTutorialOver.Remove(callback); }
    void OnTutorialOver() { onTutorialOver.Raise(); }

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<TutorialManager>, tutorialVersion, levelOfTheExperienced, handPointerPrefab,
              tutorialPointerPrefab, tutorialButton, tutorialSelection)
    OPERATIONS(NextStep, MakeTutorialPlayed, FindItemAndSetCamera)

protected:
    virtual std::string Place() const { return ""; }  // under this name the player's step is remembered
    virtual bool HasLessons() const;
    virtual void TellOfStep(int tutorialId, int step);  // tells the makers
    virtual void OnPlayed();                            // from now on it is over
    void InitAllTutorials();

private:
    bool IsExperienced() const;
    void SavePosition();
    void RestartGame();

    int tutorialVersion = 0;        // of the content: after a change, who is amid the tutorial begins anew
    int levelOfTheExperienced = 8;  // who has reached this level on this board needs no lessons
    Template handPointerPrefab;
    Template tutorialPointerPrefab;
    Template tutorialButton;
    Template tutorialSelection;
    std::vector<Ref<TutorialMono>> tutorialMonos;
    Ref<TutorialMono> currentTutorial;

    Listeners<int> onTutorialStart, onTutorialComplete;
    Listeners<int, int> onTutorialStepStart, onTutorialStepComplete;
    Listeners<> onTutorialOver;
};

}  // namespace com::brenk::merge_game

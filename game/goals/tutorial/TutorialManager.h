#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/save/TutorialServerData.h"

namespace com::brenk::merge_game {

class BaseCell;
class MarketSlotView;
class TutorialButton;
class TutorialMono;

// Leads a new player through the first steps: small tutorials that follow one another, or begin when their time comes.
// It remembers which one is the last, and its step.
class TutorialManager : public Manager<TutorialManager> {
public:
    // Whether everything is open to the player: the tutorial was played, or there is none.
    static bool IsOver() { return !Instance || Instance->isTutorialPlayed; }

    // The same for who can't know whether the scene has a tutorial.
    static bool IsPast(int tutorialId, int step) {
        return !Instance || Instance->IsTutorialStepComplete(tutorialId, step);
    }

    // Whether a lesson is under way, from which nobody wanders off. Then it tells the player so.
    static bool HoldsPlayer();

    // All steps of all tutorials stand in one row.
    static int64_t OrderOf(int tutorialId, int step) { return int64_t(100) * tutorialId + step; }

    bool isTutorialPlayed = false;
    merge_game::TutorialServerData tutorialServerData;  // where the player stands

    bool IsTutorialRunning() const { return bool(currentTutorial); }
    bool IsTutorialComplete() const { return isTutorialPlayed; }
    bool IsTutorialStepComplete(int tutorialId, int tutorialStepId) const;  // a later one has begun
    bool IsTutorialMyTutorialRuuning(int tutorialId) const;
    bool IsTutorialMyTutorialStepRuuning(int tutorialId, int stepId) const;
    bool IsDiscoveryTutorialCompelted() const;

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

    // Told of a tutorial, or of one and its step.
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
    // Who comes too late isn't called: ask `IsTutorialComplete` first.
    void RegisteronTutorialOver(Callback callback);
    void DeregisteronTutorialOver(const Callback& callback) { onTutorialOver.Remove(callback); }
    void OnTutorialOver() { onTutorialOver.Raise(); }

    // What steps do beside their own things.
    void HideLevelUpView() { HideView("LevelUpView"); }
    void HideDailogueView() { HideView("DialogueView"); }
    void HideNewQuestView() { HideView("NewQuestView"); }
    void HideQuesCompleteView() { HideView("QuestComplateView"); }
    void HideNewRecipeView() { HideView("NewRecipeView"); }
    void HideMineUnlockView() { HideView("MineUnlockView"); }
    void HideMarketView() { HideView("MarketView"); }
    void OpenDiscoveryView() { ShowView("DiscoveryView"); }
    void ShowDailyTaskView() { ShowView("DailyTaskView"); }
    void HighlightDailyTask();
    void OnQuestButtonClick();
    void OnQuestFindButton();
    void BringIngredients();                        // whatever the dish of the newest hero still lacks
    void ShowMarketView();                          // where the free chest is
    void MakeMarketPresent(int itemId, int level);  // it is free once, as the chest is
    void SetMarketButton();
    void OnMarketButtonClick(MarketSlotView& slot);
    void OnOrderButton() { ShowView("OrderView"); }
    void OnOrderCookButton();
    void OnOrderFreeButton();
    void OnOrderClaimButton();
    void ShowPointerOnKeyOrCharacter();
    void ShowAreaRemovePopup(int areaId);
    void ShowArrowOnCastle(int id);
    void FindItemAndSetCamera(int itemId, int level);
    void ShowCompleteTutorialMessage() { ShowCompleteTutorialToastMessage(); }
    void ShowCompleteTutorialToastMessage();

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<TutorialManager>, tutorialVersion, metaUnlockLevel, levelOfTheExperienced, handPointerPrefab,
              tutorialPointerPrefab, tutorialButton, tutorialSelection)
    OPERATIONS(NextStep, MakeTutorialPlayed, HideLevelUpView, HideDailogueView, HideNewQuestView, HideQuesCompleteView,
               HideNewRecipeView, HideMineUnlockView, HideMarketView, OpenDiscoveryView, ShowDailyTaskView,
               HighlightDailyTask, OnQuestButtonClick, OnQuestFindButton, BringIngredients, ShowMarketView,
               MakeMarketPresent, SetMarketButton, OnOrderButton, OnOrderCookButton, OnOrderFreeButton,
               OnOrderClaimButton, ShowPointerOnKeyOrCharacter, ShowAreaRemovePopup, ShowArrowOnCastle,
               FindItemAndSetCamera, ShowCompleteTutorialMessage, ShowCompleteTutorialToastMessage)

protected:
    virtual std::string Place() const { return ""; }  // under whose name it is remembered where the player stands
    virtual bool HasLessons() const;
    virtual void TellOfStep(int tutorialId, int step);  // the makers
    virtual void OnPlayed();                            // just now
    void InitAllTutorials();

private:
    bool IsExperienced() const;
    void SavePosition();
    void RestartWithWipe();
    void RestartGame();
    void OnLevel(int level);
    void StartTraveViewMetaTutorial();
    static void ShowView(const char* name);
    static void HideView(const char* name);

    int tutorialVersion = 0;        // of its content: another one makes who is in the middle of it begin anew
    int metaUnlockLevel = 0;        // where the way to the second island is shown
    int levelOfTheExperienced = 8;  // who comes with that one, of this board, needs no lessons
    Template handPointerPrefab;
    Template tutorialPointerPrefab;
    Template tutorialButton;
    Template tutorialSelection;
    std::vector<Ref<TutorialMono>> tutorialMonos;
    Ref<TutorialMono> currentTutorial;
    DelayedCall wipeTakesTooLong;

    Listeners<int> onTutorialStart, onTutorialComplete;
    Listeners<int, int> onTutorialStepStart, onTutorialStepComplete;
    Listeners<> onTutorialOver;
};

}  // namespace com::brenk::merge_game

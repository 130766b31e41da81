#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class MarketSlotView;

// Presses the buttons with the player: what the steps of lessons call for, in any window. It stands beside the
// `TutorialManager`, so that content finds its operations there.
class TutorialHelper : public Component {
public:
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
    void OnOrderButton();
    void OnOrderCookButton();
    void OnOrderFreeButton();
    void OnOrderClaimButton();
    void ShowPointerOnKeyOrCharacter();
    void ShowAreaRemovePopup(int areaId);
    void ShowArrowOnCastle(int id);
    void SpawnPixiWithArrow();
    void Say(const std::string& term);  // in passing
    void ShowCompleteTutorialMessage() { ShowCompleteTutorialToastMessage(); }
    void ShowCompleteTutorialToastMessage();

    void OnStarted() override;

    FIELDS_OF(Component, metaUnlockLevel)
    OPERATIONS(HideLevelUpView, HideDailogueView, HideNewQuestView, HideQuesCompleteView, HideNewRecipeView,
               HideMineUnlockView, HideMarketView, OpenDiscoveryView, ShowDailyTaskView, HighlightDailyTask,
               OnQuestButtonClick, OnQuestFindButton, BringIngredients, ShowMarketView, MakeMarketPresent,
               SetMarketButton, OnOrderButton, OnOrderCookButton, OnOrderFreeButton, OnOrderClaimButton,
               ShowPointerOnKeyOrCharacter, ShowAreaRemovePopup, ShowArrowOnCastle, SpawnPixiWithArrow, Say,
               ShowCompleteTutorialMessage, ShowCompleteTutorialToastMessage)

private:
    static void ShowView(const char* name);
    static void HideView(const char* name);
    void OnMarketButtonClick(MarketSlotView& slot);
    void OnLevel(int level);
    void StartTraveViewMetaTutorial();

    int metaUnlockLevel = 0;  // where the way to the second island is shown; none: 0
};

}  // namespace com::brenk::merge_game

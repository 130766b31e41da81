/*
 * Keeps the buttons around the island in step with the game and lets a find action point at them.
 * On start the view subscribes to tutorial steps and to piggy bank changes, and the same handlers
 * then recompute whether their button shows. PointAtMainUI reaches the view through
 * GameplayUIManager and takes its target from the pointers map.
 */
#include "game/hud/MainView.h"

#include "game/board/find/FindAction.h"
#include "game/board/input/InputManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/login/LoginView.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/piggybank/PiggyBankButton.h"
#include "game/shop/piggybank/PiggyBankManager.h"

namespace com::brenk::merge_game {

REGISTER(MainView)

namespace {

// A button around the island, which hops for a moment.
class PointAtMainUI : public FindAction {
public:
    MainUIPointer pointerType = MainUIPointer::Market;
    bool FindTask() override {
        // Comes before the lookup, so the last open view is hidden even if no target is found.
        InputManager::Instance->HideLastOpenView(false);
        auto* hud = GameplayUIManager::Find<MainView>();
        Rect* target = hud ? hud->GetPointer(pointerType) : nullptr;
        if (!target) return false;
        PunchScale(*target, vec3(0.25f), 0.8f, 3);
        return true;
    }
    FIELDS_OF(FindAction, pointerType)
};
REGISTER_KIND(PointAtMainUI, FindAction)

}  // namespace

void MainView::OnStarted() {
    // Both subscriptions are followed by a direct call, as a change reported earlier would
    // otherwise leave the button in its authored state.
    Tell(&TutorialManager::RegisterOnTutorialStepComplete, {this, &MainView::SetRestoreButton});
    SetRestoreButton();
    Tell(&PiggyBankManager::RegisterOnChange, {this, &MainView::ShowPiggyBank});
    ShowPiggyBank();
}

// --- Buttons ---

void MainView::OnRestoreButtonClick() {
    if (auto* view = GameplayUIManager::Find<LoginView>()) view->Show(true);
}

void MainView::ShowInterstitialAd() {
    const auto logTime = [](const char* when) { Log(Text(when, ToText(TimeManager::Now()))); };
    logTime("AdbeforeTime ");
    // The second time is logged from the callback handed to the ad manager, not when this method
    // returns.
    Tell(&AdManager::ShowInterstitialAd, {this, [logTime] { logTime("AdafterTime "); }});
}

void MainView::ShowPiggyBank() { SetPiggyBankButton(Ask(&PiggyBankManager::IsThere)); }

void MainView::SetPiggyBankButton(bool isActive) {
    // The button is optional; without one, changes of the piggy bank pass unseen here.
    if (piggyBankButton) piggyBankButton->object.SetActive(isActive);
}

// --- Guidance ---

// The button brings back an earlier game. It is there only at the beginning, as later on that would replace new
// progress.
void MainView::SetRestoreButton(int, int) {
    // The arguments of the step event are ignored and the state is read afresh. Both conditions
    // must hold: with the feature on, the button stays until WakeThree is over, and the next
    // completed step then hides it.
    if (restoreButton)
        restoreButton->SetActive(FirebaseRemoteConfig::IsFeatureEnable("RestoreProgressEnable") &&
                                 !IsOver(Lesson::WakeThree));
}

}  // namespace com::brenk::merge_game

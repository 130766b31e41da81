/*
 * Each frame the back key is handled first, then the first touch goes either to the UI listeners
 * or to the board listeners. A board touch runs down, move, up, with IsMouseDown marking that its
 * start was seen here. Raise turns screen points into world points on the way out.
 */
#include "game/board/input/InputManager.h"

#include "game/core/popups/QuitView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(InputManager)

bool InputManager::RaycastBlock() { return BaseView::IsBlockingViewOpen(); }

void InputManager::OnStarted() {
    IsMouseDown = false;
    CanMoveCamera = true;
}

void InputManager::OnFrame() {
    // Comes before the StopInteraction check, so the back key works even while touches are
    // ignored, though not in a lesson.
    if (Touches::TakeBackKey() && !isInLesson()) HideLastOpenView(true);
    if (StopInteraction()) return;
    if (EventSystem::Selected() || RaycastBlock())
        TellUI();
    else
        TellBoard();
}

void InputManager::TellBoard() {
    const Touch* touch = Touches::First();
    if (!touch) {
        CanMoveCamera = true;
        IsMouseDown = false;
        return;
    }
    const vec3 at(touch->position, 0);
    if (touch->hasBegun) {
        // Cleared before the listeners hear of the press, since they may call OnceTapped for this
        // very touch.
        onTap = {};
        InvakeMouseButtonDown(at);
        IsMouseDown = true;
    } else if (IsMouseDown) {
        InvokeMouseMove(at);
    }
    // Not an else: a touch that begins and ends in one frame gets both down and up. A cancelled
    // one gets up but no tap.
    if (touch->HasEnded() && IsMouseDown) {
        InvakeMouseButtonUp(at);
        IsMouseDown = false;
        if (touch->phase == TouchPhase::Ended && touch->gesture == Gesture::Tap) onTap();
    }
}

void InputManager::TellUI() {
    onTap = {};
    InvokeOnUIClick(Touches::PointerPosition());
    const Touch* touch = Touches::First();
    if (touch && touch->HasEnded()) InvokeOnUIPointerUp(vec3(touch->position, 0));
}

void InputManager::Raise(const Listeners<vec3>& listeners, vec3 screenPoint) {
    const bool converts = convertToWorldSpace && eventCamera;
    listeners.Raise(converts ? eventCamera->ScreenToWorld(screenPoint) : screenPoint);
}

// --- The back key ---

void InputManager::HideLastOpenView(bool isShowQuitView) {
    if (BaseView* view = BaseView::LastOpenView()) {
        // A view that refuses the back key still uses it up, so the quit question can't appear
        // over it.
        if (view->AllowBackButton()) view->Hide();
        return;
    }
    auto* quit = GameplayUIManager::Find<QuitView>();
    if (quit && isShowQuitView && FirebaseRemoteConfig::IsFeatureEnable("IsShowQuitView"))
        quit->Show("Quit", "Are you sure you want to quit playing?", {this, &InputManager::QuitApplication});
}

void InputManager::QuitApplication() {
    Log("QuitApplication");
    App::Quit();
}

}  // namespace com::brenk::merge_game

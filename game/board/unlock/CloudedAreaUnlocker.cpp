/*
 * Keeps an area under its clouds until its condition is met, then shows a button that opens it.
 * Redirect is the way in when the condition may have changed: it shows the button and, outside
 * lessons, asks for the camera to go there. UnlockArea parts the clouds, saves, loads and frees
 * the cells, and hides the button again.
 */
#include "game/board/unlock/CloudedAreaUnlocker.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/info/BaseItemPopup.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

bool CloudedAreaUnlocker::IsOpen() const { return area->IsAreaUnlock() || IsAreaUnlock(); }

bool CloudedAreaUnlocker::IsOpening() const { return cloudAnimation && cloudAnimation->IsFading(); }

GameObject* CloudedAreaUnlocker::GetRemovePopTransform() const {
    return cloudPopupView ? &cloudPopupView->object : nullptr;
}

// Where several lands are ready, the view goes to the next one when the player has opened that which he sees.
void CloudedAreaUnlocker::ShowButtonLater() {
    constexpr float kSecondsToSeeIt = 1;
    // One request at a time is enough; the flag is cleared when `show` runs, which lets the retry
    // below ask again.
    if (std::exchange(isAwaited, true)) return;
    const auto show = [this] {
        isAwaited = false;
        const vec3 button = cloudPopupView->object.Position();
        if (!cloudPopupView->IsShown() || CameraMovement::Instance->Shows(button)) return;
        for (auto& land : AreaManager::Instance->GetAreas()) {
            GameObject* other = land->GetRemovePopTransform();
            // Kept in a member, so the wait goes on for that button even if the player has
            // scrolled away from it by the next try.
            if (other && other->IsActive() && CameraMovement::Instance->Shows(other->Position())) earlierButton = other;
        }
        const bool isReading = bool(BaseItemPopup::LastOpenPopup);  // what a thing asks
        if (isReading || (earlierButton && earlierButton->IsActive())) {
            // Tries again after a second through the whole method, so the checks are made afresh
            // and the button may be gone by then.
            CoroutineRunner::instance().Wait(1, {this, &CloudedAreaUnlocker::ShowButtonLater});
            return;
        }
        GameplayUIManager::LetSee(kSecondsToSeeIt);
        CameraMovement::Instance->SetCameraPosition(button);
    };
    Tell(&Greetings::Add, {this, show});
}

void CloudedAreaUnlocker::StopPulse() {
    if (cloudAnimation && cloudAnimation->scaleWithCurve) cloudAnimation->scaleWithCurve->StopAnimation();
}

void CloudedAreaUnlocker::OnAreaLoad(bool) {
    if (cloudAnimation) cloudAnimation->object.SetActive(!IsOpen());
    if (IsOpen()) LoadArea();
}

void CloudedAreaUnlocker::ShowUnlockPopup() {
    if (!IsReady() || IsOpen()) return;
    cloudPopupView->Show();
    if (cloudAnimation && cloudAnimation->IsActive() && cloudAnimation->scaleWithCurve)
        cloudAnimation->scaleWithCurve->StartAnimation();
}

void CloudedAreaUnlocker::Redirect() {
    if (!IsReady() || cloudPopupView->IsShown() || IsOpen()) return;
    if (!isInLesson()) ShowButtonLater();
    ShowUnlockPopup();
}

void CloudedAreaUnlocker::UnlockArea(bool canDefaultCastleUnlock) {
    if (IsOpening()) return;
    if (!CanBeOpened()) return ToastMessageView::Tell(ToastMessageConstant::AreaLock);
    if (cloudAnimation) cloudAnimation->StartCloudFadeOutAnimation();
    // An area that is already in the saved list only has its clouds parted; it isn't saved or
    // reported a second time.
    if (IsAreaUnlock()) return;
    SaveAsUnlocked();
    ReportCloudRemoved();
    // Loaded directly, as LoadArea would pass false instead of the caller's flag. It must come
    // before FreeCells, which looks for the items in the cells.
    for (auto& cell : area->Cells()) cell->LoadData(canDefaultCastleUnlock);
    FreeCells(cloudAnimation.Get());
    ReportUnlock();
    StopPulse();
    cloudPopupView->Hide();
}

}  // namespace com::brenk::merge_game

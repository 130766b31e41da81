/*
 * Opens an area in two steps: UnlockArea checks the level and asks for payment, and Open does the
 * unlocking once that has gone through. The cells load with the area even while it is shut, so
 * Open only has to free them. How to ask and what follows the unlocking is left to the derived
 * class, here with a window for gems.
 */
#include "game/board/unlock/GemAreaUnlocker.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/unlock/MapGemsBuyView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/Realm.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(GemAreaUnlocker, BaseAreaUnlocker)

void PaidAreaUnlocker::Init(merge_game::Area& of) {
    BaseAreaUnlocker::Init(of);
    for (auto& cell : of.Cells()) cell->ActiveSpriteRender(true);
}

void PaidAreaUnlocker::OnAreaLoad(bool) {
    if (cloud) cloud->SetActive(!area->IsAreaUnlock());
    LoadArea();
}

void PaidAreaUnlocker::UnlockArea(bool) {
    if (!Realm::Here().HasReached(unlockLevel))
        return ToastMessageView::Tell(MergeLocalization::UnlockAtLevel(unlockLevel), false);
    if (!area->IsAreaUnlock()) AskForPayment();
}

void PaidAreaUnlocker::Open() {
    // A payment callback that arrives twice does not unlock or report the area again.
    if (area->IsAreaUnlock()) return;
    SaveAsUnlocked();
    // Comes before HideCloud, as the items take their delays from the clouds; without a
    // CloudAnimation they appear with no delay.
    FreeCells(cloud ? cloud->Get<CloudAnimation>() : nullptr);
    HideCloud();
    if (auto* camera = CameraMovement::Instance.Get()) camera->SetCameraPosition(area->Position());
    ReportUnlock();
    OnUnlocked();
}

// Clouds that can part switch themselves off afterwards.
void PaidAreaUnlocker::HideCloud() {
    if (!cloud) return;
    // With an empty listCloudConfig there is nothing to part, so the object is switched off
    // directly.
    if (auto* parting = cloud->Get<CloudAnimation>(); parting && !parting->listCloudConfig.empty())
        parting->StartCloudFadeOutAnimation();
    else
        cloud->SetActive(false);
}

void GemAreaUnlocker::AskForPayment() {
    if (auto* view = GameplayUIManager::Find<MapGemsBuyView>())
        view->ShowView(gemsCount, {this, &GemAreaUnlocker::Open});
}

void GemAreaUnlocker::OnUnlocked() {
    if (auto* view = GameplayUIManager::Find<MapGemsBuyView>()) view->Hide();
    // Repeated here because this override replaces the base method, which would have reported it.
    ReportCloudRemoved();
    Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Gems_spent_island", "Aud_Gems_spent_island___");
}

}  // namespace com::brenk::merge_game

/*
 * Tells the player about trouble with saved progress: a lost record in a window as the boot scene
 * is created, a failed save in a toast. The base class collects the views first, because both
 * messages look theirs up there and say nothing if it is missing.
 */
#include "game/core/views/GlobalUIManager.h"

#include "game/core/popups/InfoView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(GlobalUIManager)

void GlobalUIManager::OnCreated() {
    UIManager<GlobalUIManager>::OnCreated();
    // Listens before the check below, so trouble reported from here on reaches the toast.
    Settings::OnTrouble.Add({this, &GlobalUIManager::OnStoreTrouble});
    if (DataManager::Instance && DataManager::Instance->WasRecordLost()) TellOfLoss();
}

void GlobalUIManager::TellOfLoss() {
    if (auto* window = GetView<InfoView>())
        window->Show(MergeLocalization::GetTranslate("Progress lost"),
                     Text(MergeLocalization::GetTranslate("Progress lost message"), "<br>", Settings::Folder()), false);
}

void GlobalUIManager::OnStoreTrouble() { Start(TellOfTrouble()); }

// The disk may be full already when the game starts.
Routine GlobalUIManager::TellOfTrouble() {
    constexpr float kLongEnoughToRead = 5;
    // Waits in a routine, so that the toast's few seconds don't run out behind the loading view.
    co_await Until([] { return !LoadingView::CoversAll(); });
    if (auto* toasts = GetView<ToastMessageView>()) toasts->Show("Progress not saved", kLongEnoughToRead, true);
}

}  // namespace com::brenk::merge_game

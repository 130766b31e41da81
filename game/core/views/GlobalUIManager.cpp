#include "game/core/views/GlobalUIManager.h"

#include "game/core/popups/ToastMessageView.h"

namespace com::brenk::merge_game {

REGISTER(GlobalUIManager)

void GlobalUIManager::OnCreated() {
    UIManager<GlobalUIManager>::OnCreated();
    Settings::OnTrouble.Add({this, &GlobalUIManager::OnStoreTrouble});
}

void GlobalUIManager::OnStoreTrouble() {
    constexpr float kLongEnoughToRead = 5;
    if (auto* toasts = GetView<ToastMessageView>()) toasts->Show("Progress not saved", kLongEnoughToRead, true);
}

}  // namespace com::brenk::merge_game

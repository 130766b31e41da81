#include "game/shop/energy/EnergyOfferUIButton.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/shop/energy/EnergyView.h"

namespace com::brenk::merge_game {

REGISTER(EnergyOfferUIButton)

void EnergyOfferUIButton::OnButtonClick() {
    if (Ask(&TutorialManager::IsTutorialRunning)) return ToastMessageView::Tell(ToastMessageConstant::CompleteTutorial);
    if (auto* shop = GameplayUIManager::Find<EnergyView>()) shop->Show(1);
}

}  // namespace com::brenk::merge_game

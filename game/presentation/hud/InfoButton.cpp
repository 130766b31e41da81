#include "game/presentation/hud/InfoButton.h"

#include "game/core/popups/InfoView.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(InfoButton)

void InfoButton::OnPressed() {
    auto* views = GameplayUIManager::Instance.Get();
    if (auto* view = views ? views->GetView<InfoView>() : nullptr) view->Show(title, message, true);
}

}  // namespace com::brenk::merge_game

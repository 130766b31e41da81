/*
 * Handlers for a panel of developer shortcuts: the login window, an emptied board, travel to the
 * meta scene, the language window and a forced save. Login, clearing and travel close the panel
 * once they have acted, while language and save leave it open. Clearing and travel do nothing in
 * the meta scene itself, and the panel then stays open as well.
 */
#include "game/hud/DeveloperView.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/workers/InstantWorker.h"
#include "game/core/scenes/BuildInSceneName.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/goals/characters/Character.h"
#include "game/producers/castles/LargeItem.h"
#include "game/producers/items/MagicWellItem.h"
#include "game/producers/items/ResoureceItem.h"
#include "game/producers/juicer/JuicerItem.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/language/LanguageSelectionView.h"
#include "game/services/login/LoginView.h"

namespace com::brenk::merge_game {

REGISTER(DeveloperView)

namespace {

// Folds over the listed kinds and stops at the first component found on the item's object, so one
// match is enough.
template <class... Kinds> bool IsAnyOf(const BaseItem& item) { return (item.object.Get<Kinds>() || ...); }

bool StaysForGood(const BaseItem& item) {
    return IsAnyOf<LargeItem, Character, MapStaticBlockerItem, MagicWellItem, JuicerItem, InstantWorker>(item);
}

// Blocked cells keep what they hold. HasItem has to come before StaysForGood, which takes the item
// by reference and so needs one to be there.
void ClearBoard() {
    constexpr float kSeconds = 0.15f;
    for (const auto& area : AreaManager::Instance->GetAreas())
        for (const auto& cell : area->Cells())
            if (!cell->IsBlock() && cell->HasItem() && !StaysForGood(*cell->Item()))
                cell->RemoveItem(nullptr, kSeconds);
}

}  // namespace

void DeveloperView::OnGoogleLoginButtonClick() {
    GameplayUIManager::Instance->ShowView<LoginView>();
    Hide();
}

void DeveloperView::OnClearButtonClick() {
    if (SceneManager::CurrentScene() == BuildInSceneName::META_GAMEPLAY_SCENE) return;
    ClearBoard();
    Hide();
}

void DeveloperView::LoadMeta() {
    if (SceneManager::CurrentScene() == BuildInSceneName::META_GAMEPLAY_SCENE) return;
    Tell(&ActiveEventHelper::Travel, BuildInSceneName::META_GAMEPLAY_SCENE, {});
    Hide();
}

void DeveloperView::OnlanguageSelectionView() { GlobalUIManager::Instance->ShowView<LanguageSelectionView>(); }

void DeveloperView::ForceSaveDataToServer() { Tell(&PlayfabManager::ForceSaveLocalDataToServer); }

}  // namespace com::brenk::merge_game

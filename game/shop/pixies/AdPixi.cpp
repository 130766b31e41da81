/*
 * Shows the presents of a pixie one after another on its icon and opens the window with all of
 * them at a click. Icon and window both get them from Presents, so they offer the same.
 */
#include "game/shop/pixies/AdPixi.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/services/ads/AdManager.h"
#include "game/shop/pixies/AdPixiRewardView.h"

namespace com::brenk::merge_game {

REGISTER(AdPixi)

void AdPixi::Init(const Rewards& carried) {
    Pixi::Init(carried);
    Start(ShowPresents());
}

Picture AdPixi::PictureOf(const RewardConfig& present) {
    return IsEnergy(present) ? Picture("energy") : present.GetRewardSprite();
}

Rewards AdPixi::Presents() const {
    Rewards presents = load;
    // Only the copy is changed. The load keeps its entry, so each call picks the hero's piece
    // anew.
    for (RewardConfig& present : presents)
        if (Ask(&CharacterManager::IsCharacterItem, present.itemID))
            present = PieceOrCoin(CharacterManager::GetOnGoingCharacterItem(), present.level);
    return presents;
}

Routine AdPixi::ShowPresents() {
    constexpr float kTurn = 0.3f;
    for (size_t shown = 0;; ++shown) {
        const Rewards presents = Presents();
        // The count goes round: with three presents, turn 4 shows index 1.
        iconImage->picture = PictureOf(presents[shown % presents.size()]);
        co_await ScaleTo(iconImage, 1, kTurn);
        co_await Seconds(2);
        // The icon shrinks to no width, so the next picture is put in unseen.
        co_await ScaleTo(iconImage, vec3(0, 1, 1), kTurn);
    }
}

void AdPixi::OnClick() {
    // Asked before the window opens, so that it doesn't offer presents no film can pay for.
    if (!Ask(&AdManager::IsRewardVideoAvailable)) return ToastMessageView::Tell("Reward ad not available");
    if (auto* view = GameplayUIManager::Find<AdPixiRewardView>()) view->Show(*this);
}

}  // namespace com::brenk::merge_game

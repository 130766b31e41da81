/*
 * Hands out what a pixie carries when it is clicked, and lets it go once everything has found a
 * place.
 */
#include "game/shop/pixies/Pixi.h"

#include "game/board/rewards/HandOut.h"
#include "game/core/deeds/Deeds.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/shop/pixies/PixiHelper.h"

namespace com::brenk::merge_game {

REGISTER(Pixi)
REGISTER(LadenPixi)

void Pixi::OnStarted() {
    Visitor::OnStarted();
    object.SetLocalScale(object.LocalScale() * Random::Range(scaleRange.x, scaleRange.y));
}

void Pixi::OnClick() {
    // A crop that is fetched here becomes the load, so a second click doesn't fetch another while
    // that one is still there.
    if (load.empty())
        if (const auto crop = Ask(&InventoryManager::GetIngerdientForPixi)) load = {*crop};
    // Noted before the handing out, so the deed depends on what was brought and not on what is
    // left.
    const bool hasSome = !load.empty();
    const HandingOut how{
        .isMadeReady = false, .sound = SFXType::Pixie, .isBesideItsLike = true, .isRedirectCamera = IsPartOfLesson()};
    // If there wasn't room for everything, the pixie stays and can be clicked again.
    if (HandOut(load, object, how) == HandedOut::NotAll) return;
    if (hasSome) Report({Doing::TapPixie});
    held->SetActive(false);
    Leave();
}

void Pixi::OnWorldEnd() {
    Visitor::OnWorldEnd();
    Tell(&PixiHelper::NotCollectRemovePixi);
}

void LadenPixi::Init(const Rewards& carried) {
    Pixi::Init(carried);
    if (!load.empty()) held->Need<SpriteRenderer>().picture = load.front().GetRewardSprite();
}

}  // namespace com::brenk::merge_game

/*
 * Dresses the button for one type of booster, and opens the popup for that same type. SetButton
 * comes first, as it stores the type that a tap passes on.
 */
#include "game/events/timed/boosters/BoosterEventButton.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/shop/boosters/BoosterEventInfoPopup.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventButton)

void BoosterEventButton::SetButton(int type) {
    boosterEventType = type;
    const auto* kind = Ask(&BoosterEventManager::GetBoosterEvent, type);
    // A kind without an icon stays hidden too, yet its countdown is set.
    object.SetActive(kind && kind->iconSprite);
    if (!kind) return;
    logo->picture = kind->iconSprite;
    CountDownTo(BoosterEventManager::Instance->GetEventEndTime(type));
}

void BoosterEventButton::OnEventButtonClick() {
    auto* info = GameplayUIManager::Find<BoosterEventInfoPopup>();
    if (info && !info->IsAwaited()) info->Show(boosterEventType, false);
}

}  // namespace com::brenk::merge_game

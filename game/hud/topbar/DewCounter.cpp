/*
 * Turns each change of the dew total into a gain or a loss for the counter. A gain is passed on as
 * earned, so that it counts when its icons arrive; anything else only asks for a redraw.
 */
#include "game/hud/topbar/DewCounter.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(DewCounter)
REGISTER(BlueBerryBasketInfoView)

void DewCounter::OnStarted() {
    known = Owned();
    Tell(&InventoryManager::RegisterOnIngredientAdd, {this, &DewCounter::OnChange});
    auto* flights = GameplayUIManager::Find<VFXView>();
    if (!flights) return;
    CountWith(*flights->collectableItemAnimation);
    flights->feedItemAnimation->endPos = icon;
}

int DewCounter::Owned() const { return Ask(&MetaFeedManager::Dew); }

void DewCounter::OnChange() {
    // Stores the new total and yields the old one: from 5 to 8 reports 3 as earned.
    const int before = std::exchange(known, Owned());
    known > before ? OnEarned(known - before) : Show();
}

void DewCounter::OnIngredientButtonClick() {
    if (IsHeldByLesson()) return;
    GameplayUIManager::Instance->ShowView<BlueBerryBasketInfoView>();
}

}  // namespace com::brenk::merge_game

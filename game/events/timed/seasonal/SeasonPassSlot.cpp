/*
 * Shows the pass as still to come, for sale or bought, and moves its slot to match.
 */
#include "game/events/timed/seasonal/SeasonPassSlot.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

REGISTER(SeasonPassSlot)

// While the pass is for sale, its slot stands right after the free turn.
void SeasonPassSlot::SetLayout() {
    const bool isRunning = Ask(&SeasonalEventManager::IsSeasonalEventRunning);
    const bool isBought = isRunning && Ask(&SeasonalEventManager::IsGoldenTicketBuy);
    const bool isForSale = isRunning && !isBought;
    SetAvailable(isRunning);
    comingSoon->SetActive(!isRunning);
    buyButton->SetActive(isForSale);
    claimed->SetActive(isBought);
    // Index 1 is the second place. Otherwise the slot becomes the last but one: with 6 children it
    // gets index 4, and with a single child max() turns -1 into 0.
    object.SetSiblingIndex(isForSale ? 1 : std::max(0, object.Parent()->ChildCount() - 2));
}

void SeasonPassSlot::OnBuyButtonClick() { GameplayUIManager::Instance->OpenView("SeasonalEventPremiumPassBuyPopUp"); }

}  // namespace com::brenk::merge_game

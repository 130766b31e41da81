/*
 * Fits the event's road window to where the player is. A living `EventDataManager` means the isle,
 * where the button explains the game; elsewhere it starts the journey.
 */
#include "game/events/active/ActiveEventRewardRoadPopUp.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEvent.h"
#include "game/events/active/ActiveEventPopUps.h"
#include "game/events/active/EventDataManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventRewardRoadPopUp)

std::string ActiveEventRewardRoadPopUp::PointerShownKey() const {
    // The reference cast throws if `event` is of another kind, so this window needs an
    // `ActiveEvent`.
    return dynamic_cast<ActiveEvent&>(*event).EventID() + "PointerShownKey";
}

void ActiveEventRewardRoadPopUp::OnShowStart() {
    RewardRoadPopUp::OnShowStart();
    const bool isOnTheIsle = bool(EventDataManager::Instance);
    showButtonText->object.Parent()->SetActive(!event->Dates().IsEventEnded());
    showButtonText->SetTerm(isOnTheIsle ? "How it goes" : "Sail there");
    pointerArrow->SetActive(!isOnTheIsle && !GetFlag(PointerShownKey()));
}

void ActiveEventRewardRoadPopUp::OnShowButtonClick() {
    // Set before the branch, so that a use on the isle also retires the arrow.
    SetFlag(PointerShownKey(), true);
    if (!EventDataManager::Instance) return dynamic_cast<ActiveEvent&>(*event).LoadActiveEventScene();
    GameplayUIManager::Instance->ShowView<ActiveEventInformationCard>();
    Hide();
}

}  // namespace com::brenk::merge_game

/*
 * Looks up the child of VFXView named by the flight field and makes its own object the end there,
 * unless one is set. Without a VFXView it does nothing; a wrong name is logged.
 */
#include "game/presentation/effects/FlightEnd.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(FlightEnd)

void FlightEnd::OnStarted() {
    const auto* flights = GameplayUIManager::Find<VFXView>();
    if (!flights) return;
    const GameObject* named = flights->object.Child(flight);
    auto* animation = named ? named->Get<CurrencyAnimation>() : nullptr;
    if (!animation) return LogError(Text("there is no flight \"", flight, "\""));
    if (!animation->endPos) animation->endPos = object;
}

}  // namespace com::brenk::merge_game

/*
 * Takes a pixie from its making to its tap, and tells analytics of both. The deed is reported only
 * on the tap.
 */
#include "game/events/timed/boosters/BoosterEventEnergyPixi.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/deeds/Deeds.h"
#include "game/presentation/effects/Give.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventEnergyPixi)

void BoosterEventEnergyPixi::Init(const Rewards& carried) {
    Pixi::Init(carried);
    Tell(&AnalyticsEventManager::BoosterEvent_Energy_Pixies, "Generated");
}

// The pixie gives its energy also when its booster has ended meanwhile.
void BoosterEventEnergyPixi::OnClick() {
    const auto* kind = BoosterEventManager::Instance->GetEvent<Pixies>();
    // The amount is read from the booster's data when tapped, not from the rewards given to Init.
    Give(Counted::Energy, kind->energyCount, object);
    Report({Doing::TapPixie});
    Tell(&AnalyticsEventManager::BoosterEvent_Energy_Pixies, "Collected");
    Leave();
}

}  // namespace com::brenk::merge_game

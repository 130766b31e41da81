/*
 * Answers questions about castles with neutral values: no item belongs to a castle or is a
 * planter, and the list of planters is empty. Each method first passes its own name to
 * NotBuiltYet().
 */
#include "game/producers/buildings/CastleAndMineHelper.h"

namespace com::brenk::merge_game {

void CastleAndMineHelper::InitAllCastles() { NotBuiltYet("CastleAndMineHelper::InitAllCastles"); }

void CastleAndMineHelper::ActivateCastle(int) { NotBuiltYet("CastleAndMineHelper::ActivateCastle"); }

bool CastleAndMineHelper::IsCastleItem(int) const { return NotBuiltYet("CastleAndMineHelper::IsCastleItem"), false; }

bool CastleAndMineHelper::IsPlanter(int) const { return NotBuiltYet("CastleAndMineHelper::IsPlanter"), false; }

int CastleAndMineHelper::GetCurrentCastlePlanterID() const {
    // The comma runs the call first and then yields -1, for none.
    return NotBuiltYet("CastleAndMineHelper::GetCurrentCastlePlanterID"), -1;
}

std::vector<int> CastleAndMineHelper::GetOngoingCastlePlanterIds(bool) const {
    return NotBuiltYet("CastleAndMineHelper::GetOngoingCastlePlanterIds"), std::vector<int>();
}

}  // namespace com::brenk::merge_game

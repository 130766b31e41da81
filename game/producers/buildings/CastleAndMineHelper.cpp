#include "game/producers/buildings/CastleAndMineHelper.h"

namespace com::brenk::merge_game {

void CastleAndMineHelper::InitAllCastles() { NotBuiltYet("CastleAndMineHelper::InitAllCastles"); }

std::vector<int> CastleAndMineHelper::GetOngoingCastlePlanterIds(bool) const {
    return NotBuiltYet("CastleAndMineHelper::GetOngoingCastlePlanterIds"), std::vector<int>();
}

}  // namespace com::brenk::merge_game

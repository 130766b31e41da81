#include "game/producers/buildings/CastleAndMineHelper.h"

namespace com::brenk::merge_game {

void CastleAndMineHelper::InitAllCastles() { NotBuiltYet("CastleAndMineHelper::InitAllCastles"); }

}  // namespace com::brenk::merge_game

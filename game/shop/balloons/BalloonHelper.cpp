#include "game/shop/balloons/BalloonHelper.h"

namespace com::brenk::merge_game {

void BalloonHelper::RemoveIAPBalloon(int) { NotBuiltYet("BalloonHelper::RemoveIAPBalloon"); }

int BalloonHelper::GetFirstLevelItem(int) const { return NotBuiltYet("BalloonHelper::GetFirstLevelItem"), -1; }

void BalloonHelper::AddBalloon(int, int) { NotBuiltYet("BalloonHelper::AddBalloon"); }

}  // namespace com::brenk::merge_game

#include "game/shop/balloons/BalloonHelper.h"

namespace com::brenk::merge_game {

void BalloonHelper::RemoveIAPBalloon(int) { NotBuiltYet("BalloonHelper::RemoveIAPBalloon"); }

}  // namespace com::brenk::merge_game

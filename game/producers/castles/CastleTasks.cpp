/*
 * Registers two tasks that count emptied castles and emptied mines, each tied to a
 * CastleAndMineHelper check: first castle constructed, first mine unlocked.
 */
#include "game/goals/daily/DeedTask.h"
#include "game/producers/castles/CastleAndMineHelper.h"

namespace com::brenk::merge_game {
namespace {

using CollectPropertyReward =
    LaterTask<DeedTask<"CollectPropertyReward", Doing::EmptyCastle>, &CastleAndMineHelper::IsFirstCastleConstructed>;
using UseAnyFactory = LaterTask<DeedTask<"UseAnyFactory", Doing::EmptyMine>, &CastleAndMineHelper::IsFirstMineUnlock>;
REGISTER_KIND(CollectPropertyReward, BaseTask)
REGISTER_KIND(UseAnyFactory, BaseTask)

}  // namespace
}  // namespace com::brenk::merge_game

/*
 * Passes the name of each call to NotBuiltYet and touches neither items nor callbacks; WokerInUse
 * answers false for every item.
 */
#include "game/producers/workers/WorkerHelper.h"

namespace com::brenk::merge_game {

void WorkerHelper::UseWorker(BaseItem&, Callback, bool) { NotBuiltYet("WorkerHelper::UseWorker"); }

void WorkerHelper::FreeWorker(BaseItem&, bool) { NotBuiltYet("WorkerHelper::FreeWorker"); }

bool WorkerHelper::WokerInUse(const BaseItem&) const { return NotBuiltYet("WorkerHelper::WokerInUse"), false; }

}  // namespace com::brenk::merge_game

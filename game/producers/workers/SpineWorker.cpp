#include "game/producers/workers/SpineWorker.h"

namespace com::brenk::merge_game {

void SpineWorker::SetAnimation(const std::string&) { NotBuiltYet("SpineWorker::SetAnimation"); }

}  // namespace com::brenk::merge_game

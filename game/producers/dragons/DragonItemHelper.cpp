#include "game/producers/dragons/DragonItemHelper.h"

namespace com::brenk::merge_game {

void DragonItemHelper::InitAllDragons() { NotBuiltYet("DragonItemHelper::InitAllDragons"); }

}  // namespace com::brenk::merge_game

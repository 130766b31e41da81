/*
 * Hands the placing of dragons to LargeItem::PlaceAll, picking them by their item ID.
 */
#include "game/producers/dragons/DragonItemHelper.h"

#include "game/producers/castles/LargeItem.h"

namespace com::brenk::merge_game {

REGISTER(DragonItemHelper)

void DragonItemHelper::InitAllDragons() { LargeItem::PlaceAll(ItemIDConstant::DragonItem); }

}  // namespace com::brenk::merge_game

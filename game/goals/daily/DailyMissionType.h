/*
 * Numbers the things that daily tasks count; the values are written out, so moving a line doesn't
 * change its number.
 */
#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What daily tasks count.
enum class DailyMissionType {
    MergeObject = 0,
    MarketPurchase = 1,
    ChopObstacle = 2,
    OpenChest = 3,
    CollectIngredients = 4,
    SpendGem = 5,
    CollectCoin = 6,
    CollectGem = 7,
    UseGnoms = 8,
    SpendTalisman = 9,
    SpendCoin = 10,
    CollextPixie = 11,
    RemoveObstacle = 12,
    CompleteOrder = 13,
    AllComplete = 14,
    AdWatch = 15,
    UseAnyFactory = 16,
    CollectPropertyReward = 17,
    UseEnergy = 18,
    MetaAnimalFeed = 19,
    // The numbers run from 0 to 20 without a gap, which makes 21 the next free one.
    MetaItemMerge = 20
};

}  // namespace com::brenk::merge_game

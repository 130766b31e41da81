#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The kinds of boosters. Saved and remote records know them by these numbers.
struct BoosterEventID {
    static constexpr int FastBuild = 0;
    static constexpr int GoldenTimer = 1;
    static constexpr int Pixies = 2;
    static constexpr int FastOrder = 3;
    static constexpr int EnegryDiscount = 4;
    static constexpr int HarvestBoost = 5;
    static constexpr int IngredientPixies = 6;
};

// An advantage for some days.
struct BaseBoosterEventData {
    virtual ~BaseBoosterEventData() = default;
    int eventID = 0;
    FIELDS(eventID)
};

// Waits are ended for coins instead of gems.
struct GoldenTimer : BaseBoosterEventData {
    int coinValuePerGems = 5;
    FIELDS_OF(BaseBoosterEventData, coinValuePerGems)
};

// Harvests may bring keys.
struct HarvestBoost : BaseBoosterEventData {
    int keyDropChancesInPercentage = 50;
    FIELDS_OF(BaseBoosterEventData, keyDropChancesInPercentage)
};

}  // namespace com::brenk::merge_game

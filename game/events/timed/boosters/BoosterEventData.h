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

// Buildings take less time.
struct FastBuild : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::FastBuild;
    OrderedMap<int, int> fastbuildTimeReduceMapping;  // exact times; all others by percentage
    int reduceTimeInPercentage = 40;
    int GetReduceTimeForFastBuildEvent(int timeInSeconds) const {
        return fastbuildTimeReduceMapping.Get(timeInSeconds,
                                              timeInSeconds - timeInSeconds * reduceTimeInPercentage / 100);
    }
    FIELDS_OF(BaseBoosterEventData, fastbuildTimeReduceMapping, reduceTimeInPercentage)
};

// Heroes cook faster.
struct FastOrder : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::FastOrder;
    int timeReductionInPercentage = 40;
    int GetReduceTimeForFastOrderEvent(int timeInSeconds) const {
        return timeInSeconds - timeInSeconds * timeReductionInPercentage / 100;
    }
    FIELDS_OF(BaseBoosterEventData, timeReductionInPercentage)
};

// Work on the board costs less energy.
struct EnergyDiscount : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::EnegryDiscount;
    int energyDiscountInPercentage = 20;
    int GetDiscountForEnergyDiscountEvent(int energyCount) const {
        return energyCount - energyCount * energyDiscountInPercentage / 100;
    }
    int GetFullEnergy(int paid) const {
        return energyDiscountInPercentage < 100 ? paid * 100 / (100 - energyDiscountInPercentage) : 0;
    }
    FIELDS_OF(BaseBoosterEventData, energyDiscountInPercentage)
};

// Waits are ended for coins instead of gems.
struct GoldenTimer : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::GoldenTimer;
    int coinValuePerGems = 5;
    FIELDS_OF(BaseBoosterEventData, coinValuePerGems)
};

// Harvests may bring keys.
struct HarvestBoost : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::HarvestBoost;
    int keyDropChancesInPercentage = 50;
    FIELDS_OF(BaseBoosterEventData, keyDropChancesInPercentage)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/time/WeekDays.h"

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

// An advantage for some days, or for an hour or two that were bought.
struct BaseBoosterEventData {
    virtual ~BaseBoosterEventData() = default;

    std::string eventName;  // for analytics
    bool isEnable = true;
    int minLevel = 0;
    std::string mainTitle, shortDiscription, longDiscription;
    WeekDays daysOfWeek;  // on which it runs for everybody
    Picture iconSprite;
    std::string characterImageName;  // who tells of it
    std::string characterAnimationName;

    // Takes over the days and numbers that were decided away from the device. Those that `entry` leaves out become the
    // defaults of the code, not those of content: a booster without days runs at weekends.
    void SetFirebaseData(const Json& entry);

    FIELDS(eventName, isEnable, minLevel, mainTitle, shortDiscription, longDiscription, daysOfWeek, iconSprite,
           characterImageName, characterAnimationName)

protected:
    virtual void SetNumbers(const Json& entry) { (void)entry; }
    // Most are percentages. A price that is below nothing, or beyond all numbers, would pay the player.
    template <class Kind> static void Set(Kind& kind, int Kind::*number, const Json& told) {
        constexpr int kMost = 100;
        kind.*number = std::clamp(told.Int(Kind().*number), 0, kMost);
    }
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

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &FastBuild::reduceTimeInPercentage, entry["reduceTimeInPercentage"]);
    }
};

// Waits are ended for coins instead of gems.
struct GoldenTimer : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::GoldenTimer;
    int coinValuePerGems = 5;
    FIELDS_OF(BaseBoosterEventData, coinValuePerGems)

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &GoldenTimer::coinValuePerGems, entry["coinValuePerGems"]);
    }
};

// More pixies come, who bring energy.
struct Pixies : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::Pixies;
    int numberOfPixies = 2;  // with each wave
    int energyCount = 2;     // of each
    FIELDS_OF(BaseBoosterEventData, numberOfPixies, energyCount)

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &Pixies::numberOfPixies, entry["numberOfPixies"]);
        Set(*this, &Pixies::energyCount, entry["energyCount"]);
    }
};

// Heroes cook faster.
struct FastOrder : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::FastOrder;
    int timeReductionInPercentage = 40;
    int GetReduceTimeForFastOrderEvent(int timeInSeconds) const {
        return timeInSeconds - timeInSeconds * timeReductionInPercentage / 100;
    }
    FIELDS_OF(BaseBoosterEventData, timeReductionInPercentage)

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &FastOrder::timeReductionInPercentage, entry["timeReductionInPercentage"]);
    }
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

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &EnergyDiscount::energyDiscountInPercentage, entry["energyDiscountInPercentage"]);
    }
};

// Harvests may bring keys.
struct HarvestBoost : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::HarvestBoost;
    int keyDropChancesInPercentage = 50;
    FIELDS_OF(BaseBoosterEventData, keyDropChancesInPercentage)

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &HarvestBoost::keyDropChancesInPercentage, entry["keyDropChancesInPercentage"]);
    }
};

// More pixies come, who bring ingredients.
struct IngredientPixies : BaseBoosterEventData {
    static constexpr int ID = BoosterEventID::IngredientPixies;
    int pixiesCount = 3;          // with each wave
    int ingredientPerPixies = 1;  // that each of them carries
    FIELDS_OF(BaseBoosterEventData, pixiesCount, ingredientPerPixies)

protected:
    void SetNumbers(const Json& entry) override {
        Set(*this, &IngredientPixies::pixiesCount, entry["pixiesCount"]);
        Set(*this, &IngredientPixies::ingredientPerPixies, entry["ingredientPerPixies"]);
    }
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// What an energy shop remembers.
struct EnergyShopData {
    Countdown endTimeForResetSpinWheel;  // until the free turn comes or goes
    Countdown endTimeForAdvancePack;     // until long naps cost as little as at first
    Countdown adResetTime;               // until more films may be watched
    bool isClaimSpinReward = false;      // there is no free turn now
    int advancePackBuyCount = 0;         // long naps since they cost that little
    int selectedindexForSpinActiveTime = 0;
    int adWatchCount = 0;
    int premiumSpinTotalAttempts = -1;  // sets of turns that were begun, less one
    int premiumSpinRemainingTurns = 0;  // of the set that is played
    bool isTutorialComplete = false;    // the first free turn was played
    Countdown premiumSpinResetTime;     // until there is a new set

    FIELDS(endTimeForResetSpinWheel, endTimeForAdvancePack, adResetTime, isClaimSpinReward, advancePackBuyCount,
           selectedindexForSpinActiveTime, adWatchCount, premiumSpinTotalAttempts, premiumSpinRemainingTurns,
           isTutorialComplete, premiumSpinResetTime)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// The pages of the offer that is always there.
enum class PermanentPage { Energy, Gems, Coins };

// What becomes of an offer that was bought: it can be bought again, it is over, or something that belongs to it still
// waits to be fetched.
enum class AfterSale { GoesOn, IsOver, MoreWaits };

// How an offer looks: its window, and its button at the edge of the screen, which it may lack.
struct IAPDataConfig {
    Template offerView;
    Template offerViewButton;
    FIELDS(offerView, offerViewButton)
};

// From the first of these days on an offer runs, until the last one begins.
struct IapOfferTutorialFinishConfig {
    DateTime startDate;
    DateTime endDate;
    FIELDS(startDate, endDate)
};

// What energy costs in money.
struct DecoyOfferRemoteConfig {
    int energyValue = 0;
    int gemsValue = 0;
    std::string productId;
    FIELDS(energyValue, gemsValue, productId)
};

// A page of the offer that is always there.
struct PermanentRemoteConfig {
    int energyValue = 0;
    int gemsValue = 0;
    int coinValue = 0;
    std::string productId;
    FIELDS(energyValue, gemsValue, coinValue, productId)
};

// What is remembered of offers, by their ids.
struct OfferDataConfig {
    std::vector<int> completedOffeID;             // over for good
    OrderedMap<int, Countdown> data;              // those that run
    OrderedMap<int, int> buyCount;                // of older games
    OrderedMap<int, bool> buyOneGetOneOfferData;  // the first one of two was bought
    FIELDS(completedOffeID, data, buyCount, buyOneGetOneOfferData)
};

}  // namespace com::brenk::merge_game

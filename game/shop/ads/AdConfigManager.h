#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// What a rewarded ad is watched for.
enum class AdsRewardType {
    InstantBuild = 0,
    TimeReduce = 1,
    ExtraEnergy = 2,
    GetIngredients = 3,
    Pixi = 4,
    CharacterOrder = 5,
    Mine = 6
};

// Moments that may bring a short ad.
enum class InterstitialAdType { ChestOpen = 0, ResourceReward = 1 };

// Where rewarded ads may be offered, and how often.
class AdConfigManager : public Manager<AdConfigManager> {
public:
    bool IsAdAvailableOnBuilding(TimeSpan left) const;
    int GetBuildingSubtractTime(TimeSpan left) const;  // in seconds; 0: all of it, -1: there is no ad
    bool IsCharacterOrderAdAvailable(TimeSpan left) const;
    bool IsIngredientsAdAvailable() const;
    void WatchedAd(AdsRewardType type, Callback callback);
    bool IsInterstitialAdAvalible(InterstitialAdType type) const;
    void ShowInterstitialAD();  // begins the time without further ones

    FIELDS_OF(Manager<AdConfigManager>)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/time/Countdown.h"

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

// When films are offered for something, and how many of them within `resetTimeInSeconds` of the first one.
struct AdRule {
    bool isEnable = true;
    int resetTimeInSeconds = 14400;
    int timeReduceInSeconds = 0;  // what a film takes off a wait; 0: all of it
    int energyCount = 30;         // what a film brings that is watched for energy
    int totalAd = 4;
    int miniSecondsToWatchAd = 0;  // only for a wait that still takes so long
    int maxSecondsToWatchAd = 0;
    int minLevel = 0;  // of the player
    int maxLevel = 32;

    bool IsFor(TimeSpan left) const;

    FIELDS(isEnable, resetTimeInSeconds, timeReduceInSeconds, energyCount, totalAd, miniSecondsToWatchAd,
           maxSecondsToWatchAd, minLevel, maxLevel)
};

// From which level on the film club meets, and how often it has new presents.
struct AdPassConfig {
    bool isEnable = true;
    int unlockLevel = 4;
    int resetTimeInHours = 4;
    int minLevel = 0;  // of the player
    int maxLevel = 32;
    FIELDS(isEnable, unlockLevel, resetTimeInHours, minLevel, maxLevel)
};

// The rules for each kind of reward: those for the player's level count, else the first ones.
struct AdsConfig {
    std::vector<AdRule> instantBuildingAdConfigs{
        {.totalAd = 8, .miniSecondsToWatchAd = 61, .maxSecondsToWatchAd = 900}};
    std::vector<AdRule> timeReduceBuildingAdConfigs{
        {.timeReduceInSeconds = 900, .miniSecondsToWatchAd = 1800, .maxSecondsToWatchAd = 86400}};
    std::vector<AdRule> energyShopAdConfigs{{}};
    std::vector<AdRule> ingredientsBuyAdConfigs{{}};
    std::vector<AdRule> activeEventExtraEnergyAdConfig{{.resetTimeInSeconds = 2400, .totalAd = 2}};
    std::vector<AdRule> characterOrderAdConfigs{{.miniSecondsToWatchAd = 180, .maxSecondsToWatchAd = 1200}};
    std::vector<AdPassConfig> adPassConfigs{{}};

    FIELDS(instantBuildingAdConfigs, timeReduceBuildingAdConfigs, energyShopAdConfigs, ingredientsBuyAdConfigs,
           activeEventExtraEnergyAdConfig, characterOrderAdConfigs, adPassConfigs)
};

// At which moments a short ad may come, from which level on, and how long there is none after it.
struct InterstitialAdConfig {
    int coolDownTimeInSecond = 1200;
    int unlockLevel = 6;
    OrderedMap<InterstitialAdType, bool> isActiveAd;
    FIELDS(coolDownTimeInSecond, unlockLevel, isActiveAd)
};

// Where ads may be offered, and how often.
class AdConfigManager : public Manager<AdConfigManager> {
public:
    bool IsAdAvailableOnBuilding(TimeSpan left) const;
    int GetBuildingSubtractTime(TimeSpan left) const;  // in seconds; 0: all of it, -1: there is no ad
    bool IsCharacterOrderAdAvailable(TimeSpan left) const;
    bool IsIngredientsAdAvailable() const;
    bool IsExtraEnergyAdAvailable() const;
    Countdown ExtraEnergyAdWait() const;  // until there are new ones; over while some are left
    int GetAdWatchEnergyCount() const;
    AdRule GetEventExtraEnergyConfig() const;  // the isle counts these films itself
    AdPassConfig GetAdPassConfig() const;

    void WatchedAd(AdsRewardType type);

    bool IsInterstitialAdAvalible(InterstitialAdType type) const;  // never for who has bought something
    void ShowInterstitialAD();                                     // begins the time without further ones

    void OnStarted() override;

    FIELDS_OF(Manager<AdConfigManager>, adsConfig, interstitialAdConfig)

private:
    struct AdsSaveDataConfig {
        Countdown endTime;
        int adWatchCount = 0;
        FIELDS(endTime, adWatchCount)
    };
    struct InterstitialAdSaveDataConfig {
        Countdown endTime;
        FIELDS(endTime)
    };

    AdRule RuleOf(AdsRewardType type) const;
    bool IsOneLeft(AdsRewardType type) const;
    Routine TellOfFirstTime();
    bool MayShowInterstitials() const;
    void LoadInterstitial();
    void BeginRest();
    Routine RestOnceMore();

    AdsConfig adsConfig;
    InterstitialAdConfig interstitialAdConfig;
    OrderedMap<AdsRewardType, AdsSaveDataConfig> data;
    InterstitialAdSaveDataConfig interstitialAdData;
    RoutineRun firstTime, rest;
};

}  // namespace com::brenk::merge_game

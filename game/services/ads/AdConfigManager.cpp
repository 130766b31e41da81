/*
 * Answers which ads may be offered now, from rules by player level and from saved counts and
 * countdowns. OnStarted must run first, as it reads the remote rules and then the saved state. For
 * rewarded films, RuleOf picks the rule, IsOneLeft compares it with the films counted in data, and
 * WatchedAd adds to that count. Interstitials share one countdown, the rest, during which none is
 * allowed; two routines wait for countdowns to end.
 */
#include "game/services/ads/AdConfigManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(AdConfigManager)

namespace {

constexpr const char* kWatched = "Ads_Data";
constexpr const char* kInterstitial = "InterstitialAdData";
constexpr const char* kFirstTime = "IsFirstTimeWatchAd";

// The record for the player's level, else the first one. A list that is empty, as of a record that leaves it out, is as
// the game has it.
template <class Record> const Record& ForLevel(const std::vector<Record> AdsConfig::*list, const AdsConfig& config) {
    static const AdsConfig kUsual;
    const auto& records = (config.*list).empty() ? kUsual.*list : config.*list;
    const int level = DataManager::Level().Value();
    // Both ends of the level range count, and where ranges overlap the earlier record wins.
    const auto isMine = [=](const Record& record) { return record.minLevel <= level && level <= record.maxLevel; };
    const auto found = std::ranges::find_if(records, isMine);
    // The first record exists even here, as each default list holds one. With a single record for
    // levels 0 to 32, a player on level 40 still gets that one.
    return found == records.end() ? records.front() : *found;
}

}  // namespace

// Both limits are included: with 61 and 900, a wait of 61 or 900 seconds passes, one of 60 or 901
// doesn't. A maximum left at 0 shuts out every wait that still takes time.
bool AdRule::IsFor(TimeSpan left) const {
    const double seconds = left.TotalSeconds();
    return isEnable && miniSecondsToWatchAd <= seconds && seconds <= maxSecondsToWatchAd;
}

void AdConfigManager::OnStarted() {
    adsConfig = FirebaseRemoteConfig::GetRemoteData("AdsConfig", adsConfig);
    for (auto* rules : {&adsConfig.energyShopAdConfigs, &adsConfig.activeEventExtraEnergyAdConfig})
        for (AdRule& rule : *rules) rule.energyCount = std::max(rule.energyCount, 0);  // nobody pays for a film
    interstitialAdConfig = FirebaseRemoteConfig::GetRemoteData("InterstitialAdConfig", interstitialAdConfig);
    FromText(PlayerPrefbsHelper::GetString(kWatched, ""), data);
    FromText(PlayerPrefbsHelper::GetString(kInterstitial, ""), interstitialAdData);
    firstTime.StartOnce(TellOfFirstTime());
    // A rest saved in an earlier session that still runs is waited for again; one that ended
    // meanwhile isn't renewed.
    if (!interstitialAdData.endTime.IsOver()) rest.Restart(RestOnceMore());
    LoadInterstitial();
    // A new level may reach unlockLevel, so loading is tried again on each change.
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, [this](int) { LoadInterstitial(); }});
}

// --- Films for a reward ---

// Pixies have no rule here: they count what they give.
AdRule AdConfigManager::RuleOf(AdsRewardType type) const {
    switch (type) {
        case AdsRewardType::InstantBuild:
            return ForLevel(&AdsConfig::instantBuildingAdConfigs, adsConfig);
        case AdsRewardType::TimeReduce:
            return ForLevel(&AdsConfig::timeReduceBuildingAdConfigs, adsConfig);
        case AdsRewardType::ExtraEnergy:
            return ForLevel(&AdsConfig::energyShopAdConfigs, adsConfig);
        case AdsRewardType::GetIngredients:
            return ForLevel(&AdsConfig::ingredientsBuyAdConfigs, adsConfig);
        case AdsRewardType::CharacterOrder:
            return ForLevel(&AdsConfig::characterOrderAdConfigs, adsConfig);
        default:
            // A total of 0 makes IsOneLeft refuse and WatchedAd return early, so types without a
            // rule are neither offered nor counted here.
            return {.isEnable = false, .totalAd = 0};
    }
}

bool AdConfigManager::IsOneLeft(AdsRewardType type) const {
    const AdsSaveDataConfig watched = data.Get(type);
    // Once the countdown is over the old count is taken as 0, though the stored one stays until
    // WatchedAd resets it.
    const int count = watched.endTime.IsOver() ? 0 : watched.adWatchCount;
    return count < RuleOf(type).totalAd && Ask(&AdManager::IsRewardVideoAvailable);
}

// By the default rules, 61 to 900 seconds left fall to InstantBuild and 1800 to 86400 to
// TimeReduce; at 1000 seconds neither offers a film.
bool AdConfigManager::IsAdAvailableOnBuilding(TimeSpan left) const {
    const auto isOffered = [=, this](AdsRewardType type) { return RuleOf(type).IsFor(left) && IsOneLeft(type); };
    return isOffered(AdsRewardType::TimeReduce) || isOffered(AdsRewardType::InstantBuild);
}

// Looks only at the time limits, not at how many films are left. By the default rules, 2000
// seconds left give 900, 600 give 0 and 1000 give -1. A negative reduction is raised to 0 so that
// it can't be taken for the -1 that means no ad.
int AdConfigManager::GetBuildingSubtractTime(TimeSpan left) const {
    const AdRule reduce = RuleOf(AdsRewardType::TimeReduce);
    if (reduce.IsFor(left)) return std::max(0, reduce.timeReduceInSeconds);
    return RuleOf(AdsRewardType::InstantBuild).IsFor(left) ? 0 : -1;
}

bool AdConfigManager::IsCharacterOrderAdAvailable(TimeSpan left) const {
    return RuleOf(AdsRewardType::CharacterOrder).IsFor(left) && IsOneLeft(AdsRewardType::CharacterOrder);
}

bool AdConfigManager::IsIngredientsAdAvailable() const { return IsOneLeft(AdsRewardType::GetIngredients); }
bool AdConfigManager::IsExtraEnergyAdAvailable() const { return IsOneLeft(AdsRewardType::ExtraEnergy); }
Countdown AdConfigManager::ExtraEnergyAdWait() const {
    const AdsSaveDataConfig watched = data.Get(AdsRewardType::ExtraEnergy);
    // A full count whose countdown has ended needs no case of its own: the countdown returned is
    // then over as well.
    return watched.adWatchCount < RuleOf(AdsRewardType::ExtraEnergy).totalAd ? Countdown() : watched.endTime;
}
int AdConfigManager::GetAdWatchEnergyCount() const { return RuleOf(AdsRewardType::ExtraEnergy).energyCount; }

AdRule AdConfigManager::GetEventExtraEnergyConfig() const {
    return ForLevel(&AdsConfig::activeEventExtraEnergyAdConfig, adsConfig);
}
AdPassConfig AdConfigManager::GetAdPassConfig() const { return ForLevel(&AdsConfig::adPassConfigs, adsConfig); }

void AdConfigManager::WatchedAd(AdsRewardType type) {
    const AdRule rule = RuleOf(type);
    if (rule.totalAd == 0) return;
    AdsSaveDataConfig& watched = data[type];
    // The first film opens the period and later ones don't extend it. With 4 films in 14400
    // seconds, the fourth brings the count to 4, and no more are offered until 14400 seconds after
    // the first.
    if (watched.endTime.IsOver()) {
        watched.adWatchCount = 0;
        watched.endTime.Begin(rule.resetTimeInSeconds);
    }
    ++watched.adWatchCount;
    PlayerPrefbsHelper::SetString(kWatched, ToText(data));
    // Started here too, because at the launch of a new player data was still empty and the routine
    // ended at once.
    firstTime.StartOnce(TellOfFirstTime());
}

// The analytics services hear of it when the time of the very first film is over.
Routine AdConfigManager::TellOfFirstTime() {
    if (data.empty() || GetFlag(kFirstTime)) co_return;
    const AdsRewardType type = data.begin()->first;
    co_await TickUntil(*this, data[type].endTime, {});
    // The flag keeps later runs from reporting the event again.
    SetFlag(kFirstTime, true);
    Tell(&AnalyticsEventManager::LogEvent_Ads_FirstTimeWatch, detail::WriteKey(type));
}

// --- Short ones in between ---

bool AdConfigManager::MayShowInterstitials() const {
    // Asked both before loading and before showing, so a purchase made after an ad was loaded
    // still keeps it from being offered.
    return IAPManager::IapPurchaseCount() == 0 && DataManager::Level().Value() >= interstitialAdConfig.unlockLevel;
}

// Loads a short ad ahead, so that it is there when its moment comes.
void AdConfigManager::LoadInterstitial() {
    const bool isAnyActive =
        std::ranges::any_of(interstitialAdConfig.isActiveAd, [](auto& each) { return each.second; });
    // With no moment switched on, no ad is requested at all.
    if (isAnyActive && MayShowInterstitials()) Tell(&AdManager::LoadInterstitialAd);
}

bool AdConfigManager::IsInterstitialAdAvalible(InterstitialAdType type) const {
    return MayShowInterstitials() && interstitialAdConfig.isActiveAd.Get(type) && interstitialAdData.endTime.IsOver();
}

// Shows nothing itself: it starts the rest, then the routine that waits for its end. BeginRest has
// to come first, as the routine waits on the countdown it sets.
void AdConfigManager::ShowInterstitialAD() {
    BeginRest();
    rest.Restart(RestOnceMore());
}

// Whoever still plays when his time without short ads ends has as long once more.
Routine AdConfigManager::RestOnceMore() {
    co_await TickUntil(*this, interstitialAdData.endTime, {});
    // The routine ends after this, so the rest is prolonged only once: with 1200 seconds, a player
    // who stays gets no further short ad until 2400 seconds after the first rest began.
    BeginRest();
}

void AdConfigManager::BeginRest() {
    interstitialAdData.endTime.Begin(interstitialAdConfig.coolDownTimeInSecond);
    // Saved at once, so that a restart of the game doesn't cut the rest short.
    PlayerPrefbsHelper::SetString(kInterstitial, ToText(interstitialAdData));
}

}  // namespace com::brenk::merge_game

/*
 * Decides when an ad may be offered and keeps count of those watched. The rules come from remote
 * records, the counts and end times from the saved ones, and both are read in `OnStarted`, before
 * any question makes sense. For rewards, a rule is chosen by the player's level, then checked
 * against the time left and the number already watched. `WatchedAd` and `ShowInterstitialAD` write
 * down what the later checks go by.
 */
#include "game/shop/ads/AdConfigManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/ads/AdManager.h"
#include "game/shop/store/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(AdConfigManager)

namespace {

constexpr const char* kWatched = "Ads_Data";
constexpr const char* kInterstitial = "InterstitialAdData";

}  // namespace

// Both ends count, and both are in seconds: with 60 and 300, a wait of exactly 60 or 300 still
// fits, one of 301 doesn't.
bool AdRule::IsFor(TimeSpan left) const {
    const double seconds = left.TotalSeconds();
    return isEnable && miniSecondsToWatchAd <= seconds && seconds <= maxSecondsToWatchAd;
}

void AdConfigManager::OnStarted() {
    // The present value is handed in as the default, so a missing or broken record changes
    // nothing.
    adsConfig = FirebaseRemoteConfig::GetRemoteData("AdsConfig", adsConfig);
    interstitialAdConfig = FirebaseRemoteConfig::GetRemoteData("InterstitialAdConfig", interstitialAdConfig);
    FromText(PlayerPrefbsHelper::GetString(kWatched, ""), data);
    FromText(PlayerPrefbsHelper::GetString(kInterstitial, ""), interstitialAdData);
}

// --- Films for a reward ---

// A list that is empty, as of a record that leaves it out, is as the game has it.
AdRule AdConfigManager::RuleOf(AdsRewardType type) const {
    // Made with the struct's own defaults and never touched by remote records. Its lists need at
    // least one rule each, because `front` below relies on that.
    static const AdsConfig kUsual;
    const auto choose = [](const std::vector<AdRule>& rules, const std::vector<AdRule>& usual) {
        const int level = DataManager::Level().Value();
        const auto isMine = [=](const AdRule& rule) { return rule.minLevel <= level && level <= rule.maxLevel; };
        const auto& some = rules.empty() ? usual : rules;
        const auto found = std::ranges::find_if(some, isMine);
        // The first match wins where ranges overlap. With rules for levels 1 to 5 and 6 to 20,
        // level 25 fits neither and gets the first rule.
        return found == some.end() ? some.front() : *found;
    };
    switch (type) {
        case AdsRewardType::InstantBuild:
            return choose(adsConfig.instantBuildingAdConfigs, kUsual.instantBuildingAdConfigs);
        case AdsRewardType::TimeReduce:
            return choose(adsConfig.timeReduceBuildingAdConfigs, kUsual.timeReduceBuildingAdConfigs);
        case AdsRewardType::GetIngredients:
            return choose(adsConfig.ingredientsBuyAdConfigs, kUsual.ingredientsBuyAdConfigs);
        case AdsRewardType::CharacterOrder:
            return choose(adsConfig.characterOrderAdConfigs, kUsual.characterOrderAdConfigs);
        default:
            // With a total of 0 `IsOneLeft` is false for this type, whatever the count.
            return {.isEnable = false, .totalAd = 0};
    }
}

bool AdConfigManager::IsOneLeft(AdsRewardType type) const {
    const AdsSaveDataConfig watched = data.Get(type);
    // Once the period is over the old count no longer matters, though it stays saved until the
    // next film is watched.
    const int count = watched.endTime.IsOver() ? 0 : watched.adWatchCount;
    return count < RuleOf(type).totalAd && Ask(&AdManager::IsRewardVideoAvailable);
}

bool AdConfigManager::IsAdAvailableOnBuilding(TimeSpan left) const {
    const auto isOffered = [=, this](AdsRewardType type) { return RuleOf(type).IsFor(left) && IsOneLeft(type); };
    return isOffered(AdsRewardType::TimeReduce) || isOffered(AdsRewardType::InstantBuild);
}

// Gives the seconds to take off, 0 where the rule for instant building applies, and -1 where
// neither rule fits. The shorter wait is tried first, so it wins when both fit.
int AdConfigManager::GetBuildingSubtractTime(TimeSpan left) const {
    const AdRule reduce = RuleOf(AdsRewardType::TimeReduce);
    if (reduce.IsFor(left)) return std::max(0, reduce.timeReduceInSeconds);
    return RuleOf(AdsRewardType::InstantBuild).IsFor(left) ? 0 : -1;
}

bool AdConfigManager::IsCharacterOrderAdAvailable(TimeSpan left) const {
    return RuleOf(AdsRewardType::CharacterOrder).IsFor(left) && IsOneLeft(AdsRewardType::CharacterOrder);
}

bool AdConfigManager::IsIngredientsAdAvailable() const { return IsOneLeft(AdsRewardType::GetIngredients); }

void AdConfigManager::WatchedAd(AdsRewardType type) {
    AdsSaveDataConfig& watched = data[type];
    // The period begins with its first film and isn't moved by later ones: with a reset time of
    // 3600, a film at 10:00 and one at 10:50 both count until 11:00.
    if (watched.endTime.IsOver()) {
        watched.adWatchCount = 0;
        watched.endTime.Begin(RuleOf(type).resetTimeInSeconds);
    }
    ++watched.adWatchCount;
    PlayerPrefbsHelper::SetString(kWatched, ToText(data));
}

// --- Short ones in between ---

bool AdConfigManager::IsInterstitialAdAvalible(InterstitialAdType type) const {
    // A single counted purchase is enough to stop these ads, whatever the record says.
    return IAPManager::IapPurchaseCount() == 0 && interstitialAdConfig.isActiveAd.Get(type) &&
           interstitialAdData.endTime.IsOver() && DataManager::Level().Value() >= interstitialAdConfig.unlockLevel;
}

// Shows nothing itself: it begins the pause that `IsInterstitialAdAvalible` waits out, and saves
// it so that a restart doesn't cut it short.
void AdConfigManager::ShowInterstitialAD() {
    interstitialAdData.endTime.Begin(interstitialAdConfig.coolDownTimeInSecond);
    PlayerPrefbsHelper::SetString(kInterstitial, ToText(interstitialAdData));
}

}  // namespace com::brenk::merge_game

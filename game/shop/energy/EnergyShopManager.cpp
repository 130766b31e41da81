/*
 * Runs the clocks and counters of the energy shop on one record, data. OnStarted loads it, and
 * OnSecond then ends whatever has run out, at once and on each tick. Methods that change the
 * record save it whole through SaveData, which a derived shop can override together with
 * GetSavedData to keep its own. Films, offers and reports are passed on to other managers.
 */
#include "game/shop/energy/EnergyShopManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabPlayerStatisticsManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(EnergyShopManager)

void EnergyShopManager::OnStarted() {
    premiumSpinWheelRemoteConfigData =
        FirebaseRemoteConfig::GetRemoteData("PremiumSpinConfig", premiumSpinWheelRemoteConfigData);
    if (const auto saved = GetSavedData()) FromText(*saved, data);
    // The record has to be loaded before this: OnSecond may save, and would then write a fresh
    // record over the stored one.
    OnSecond();
    TimeManager::Instance->RegisterTimerTickEvent({this, &EnergyShopManager::OnSecond});
}

std::optional<std::string> EnergyShopManager::GetSavedData() const {
    return DataManager::Instance->GetEnergyShopData();
}
void EnergyShopManager::SaveData(std::string json) { DataManager::Instance->SaveEnergyShopData(std::move(json)); }
void EnergyShopManager::Save() { SaveData(ToText(data)); }

// What ended while the game was closed ends now.
void EnergyShopManager::OnSecond(DateTime) {
    // Until the first free turn is made its clock is left alone, as that turn doesn't depend on
    // the hour.
    if (data.isTutorialComplete && data.endTimeForResetSpinWheel.IsOver()) ResetSpinTimer();
    if (data.premiumSpinResetTime.IsOver()) ResetPremiumSpinWheel();
    // The countdown begins only with the nap that reaches the limit, so the count is tested too.
    // With a limit of 2, a count of 1 stays until the second nap.
    if (data.advancePackBuyCount >= timerStartForBuyCount && data.endTimeForAdvancePack.IsOver()) {
        data.advancePackBuyCount = 0;
        data.endTimeForAdvancePack = {};
        Save();
    }
}

// --- The free turn ---

bool EnergyShopManager::IsClaimTimerIsTicking() const {
    // The index comes from the saved record and the list may be shorter by now. A negative one
    // turns into a huge size_t, so the one comparison catches both.
    const auto selected = size_t(data.selectedindexForSpinActiveTime);
    if (selected >= spinActiveTimeData.size()) return false;
    const int hour = TimeManager::Now().Hour();
    // The end hour is excluded: a time from 12 to 14 holds from 12:00 until just before 14:00.
    return spinActiveTimeData[selected].startTime <= hour && hour < spinActiveTimeData[selected].endTime;
}

bool EnergyShopManager::IsSpinThere() const {
    // Without times of the day there is no wheel at all, not even for the first turn.
    return !spinActiveTimeData.empty() && (!data.isTutorialComplete || IsClaimTimerTick());
}

// Chooses one of the times of the day at which the wheel may be spun: the first whose start or end, as `edge` says, is
// still ahead. The countdown then runs until that time ends, or, if it hasn't begun, until it begins.
void EnergyShopManager::SetSpinTimeActiveSlot(int merge_game::SpinActiveTimeData::*edge) {
    // Take times 8-10, 12-14 and 18-20, at 12:30. By endTime the second is chosen and the
    // countdown ends at 14; by startTime it is the third, and ends at 18. At 21:00 neither edge
    // finds one, so the first is chosen and the countdown ends at 8 tomorrow. The list must be in
    // order of the day, and callers must make sure that it isn't empty, as front() is read.
    const DateTime now = TimeManager::Now();
    const auto isAhead = [=](auto& time) { return now.Hour() < time.*edge; };
    const auto found = std::ranges::find_if(spinActiveTimeData, isAhead);
    const bool isToday = found != spinActiveTimeData.end();
    const auto& next = isToday ? *found : spinActiveTimeData.front();
    const int hour = isToday && next.startTime <= now.Hour() ? next.endTime : next.startTime;
    data.selectedindexForSpinActiveTime = isToday ? int(found - spinActiveTimeData.begin()) : 0;
    data.endTimeForResetSpinWheel = now.Date() + TimeSpan::Days(!isToday) + TimeSpan::Hours(hour);
}

void EnergyShopManager::ResetSpinTimer() {
    if (spinActiveTimeData.empty()) return;
    SetSpinTimeActiveSlot(&merge_game::SpinActiveTimeData::endTime);
    // Between two times the turn counts as taken. When the next one begins its countdown is over,
    // this runs again and the turn is free.
    data.isClaimSpinReward = !IsClaimTimerIsTicking();
    Save();
}

// The next free turn comes as soon as another time begins. Which one that is has to be looked up, as the very first
// turn may be made at any hour.
bool EnergyShopManager::ClaimSpinReward() {
    // The last tick may be almost a second old, so a time that has just ended is closed before the
    // turn is granted.
    OnSecond();
    if (!IsSpinThere()) return false;
    // The mark is needed even though another time is chosen below: with a single time of 12-14, a
    // claim at 12:30 chooses that same one for tomorrow, and only the mark prevents a second turn
    // today.
    data.isTutorialComplete = data.isClaimSpinReward = true;
    SetSpinTimeActiveSlot(&merge_game::SpinActiveTimeData::startTime);
    Tell(&CrossSceneNotificationManager::SaveSpinTime, data.endTimeForResetSpinWheel.End());
    Save();
    return true;
}

// --- Naps for coins ---

void EnergyShopManager::AdvancedePackBuy() {
    // Equality, not "at least": with a limit of 2 the second nap starts the day, and a third
    // raises the count without putting off its end.
    if (++data.advancePackBuyCount == timerStartForBuyCount)
        data.endTimeForAdvancePack.Begin(TimeSpan::Days(1).TotalSeconds());
    Save();
}

void EnergyShopManager::OnPackBought(int price, bool isLongNap) {
    constexpr const char* kFirstBuy = "isFirstTimeBuyPack";
    if (isLongNap) AdvancedePackBuy();
    Tell(&AnalyticsEventManager::LogEvent_EnergyShopData, Text(price));
    Tell(&PlayfabPlayerStatisticsManager::AddPlayerState, PlayerStatisticsNameConstant::EnergyShopCoinCount, 1);
    if (PlayerPrefbsHelper::GetString(kFirstBuy, "") == "true") return;
    Tell(&AnalyticsEventManager::LogEvent_EnergyFirstTimePurchased);
    PlayerPrefbsHelper::SetString(kFirstBuy, "true");
}

// --- Energy for a film ---

bool EnergyShopManager::IsAdAvailable() const { return Ask(&AdConfigManager::IsExtraEnergyAdAvailable); }
Countdown EnergyShopManager::AdWait() const { return Ask(&AdConfigManager::ExtraEnergyAdWait); }
int EnergyShopManager::AdWatchEnergyCount() const { return Ask(&AdConfigManager::GetAdWatchEnergyCount); }
void EnergyShopManager::OnAdWatched() {
    Tell(&AdConfigManager::WatchedAd, AdsRewardType::ExtraEnergy);
    Tell(&PlayfabPlayerStatisticsManager::AddPlayerState, PlayerStatisticsNameConstant::EnergyShopAdCount, 1);
}

void EnergyShopManager::ShowAd(CallbackWith<bool> then) {
    // Read before the film starts, so the player gets the amount that held then, even if counting
    // the film changes it.
    const int energy = AdWatchEnergyCount();
    const auto onShown = [=, this](bool isWatched) {
        if (isWatched) {
            CurrencyOf(Counted::Energy).Add(energy);
            OnAdWatched();
        }
        // Called for a film that was broken off too, so that the caller can unlock its card; such
        // a film gives no energy and isn't counted.
        then(isWatched);
    };
    ShowFilm({this, onShown});
}

void EnergyShopManager::ShowFilm(CallbackWith<bool> then) {
    Tell(&AdManager::WatchFilm, "EnergyShop", "Aud_Ad_extra_energy", std::move(then));
}

// --- Energy for money ---

const std::vector<DecoyOfferRemoteConfig>& EnergyShopManager::GetDecoyOfferConfig() const {
    return IAPOfferManager::Instance->GetDecoyOfferConfig();
}

bool EnergyShopManager::ShowOneTimeOffer() {
    // The order matters: the right side opens the offer, and mustn't run before the first free
    // turn was made.
    return data.isTutorialComplete && Ask(&IAPOfferManager::ShowEnergyOneTimeOffer);
}

// --- The premium wheel ---

int EnergyShopManager::PremiumSpinTurn() const {
    // With 5 turns a day, 5 remaining gives turn 0, 3 remaining gives turn 2, and 0 remaining
    // gives -1.
    const int turn = premiumSpinWheelRemoteConfigData.defaultTurns - data.premiumSpinRemainingTurns;
    return data.premiumSpinRemainingTurns > 0 && premiumSpinWheelRemoteConfigData.SectionsOf(turn) ? turn : -1;
}

void EnergyShopManager::ResetPremiumSpinWheel() {
    data.premiumSpinRemainingTurns = premiumSpinWheelRemoteConfigData.defaultTurns;
    // Ends at the coming midnight, not 24 hours from now, so turns left over are replaced by a
    // full set and don't add up.
    data.premiumSpinResetTime = TimeManager::Now().Date() + TimeSpan::Days(1);
    Save();
}

void EnergyShopManager::CountPremiumSpinSet() {
    // Starts from -1, so the first set makes it 0.
    ++data.premiumSpinTotalAttempts;
    Save();
}

void EnergyShopManager::CountPremiumSpinTurn() {
    --data.premiumSpinRemainingTurns;
    Save();
}

// --- What the top of the screen tells ---

bool EnergyShopManager::HasFreeEnergy() const { return IsPast(Lesson::Naps) && (IsSpinThere() || IsAdAvailable()); }

}  // namespace com::brenk::merge_game

/*
 * Runs an isle's energy shop on a record kept inside the event's player data. Films are counted in
 * windows: IsAdAvailable and AdWait read the count and the end of the window, and OnAdWatched
 * moves both on and saves them. Long naps and films are also counted for the event.
 */
#include "game/events/active/ActiveEventEnergyShopManager.h"

#include "game/core/realm/ClosedForGood.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/events/active/ActiveEventAnalyticEventHelper.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/energy/EnergyView.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventEnergyShopManager)

// --- What is remembered ---

std::optional<std::string> ActiveEventEnergyShopManager::GetSavedData() const {
    return EventDataManager::EventPlayerData().eventEnergyShopData;
}

void ActiveEventEnergyShopManager::SaveData(std::string json) {
    EventDataManager::EventPlayerData().eventEnergyShopData = std::move(json);
    EventDataManager::Instance->SavePlayerData();
}

// --- Naps and snacks ---

void ActiveEventEnergyShopManager::OnPackBought(int price, bool isLongNap) {
    if (!isLongNap) return;
    AdvancedePackBuy();
    Tell(&ActiveEventAnalyticEventHelper::ActiveEventEnergyBuyUniqueData, price);
}

// The first time there is too little the snacks are shown, and after them what coins can buy. Nobody pays for a lesson.
bool ActiveEventEnergyShopManager::ShowOneTimeOffer() {
    if (isInLesson()) return false;
    auto* shop = GameplayUIManager::Find<EnergyView>();
    // The flag is tested last, so a call that finds no view or no offers doesn't use up the one
    // showing.
    if (!shop || decoyOfferRemoteConfigs.empty() || std::exchange(isDecoyOfferShown, true)) return false;
    shop->Show(1, {shop, [shop] { shop->Show(0); }});
    return true;
}

// --- Energy for a film ---

bool ActiveEventEnergyShopManager::IsAdAvailable() const {
    const AdRule rule = Ask(&AdConfigManager::GetEventExtraEnergyConfig);
    // Once the window is over the stored count is stale and is read as 0. With totalAd 3, a third
    // film closes the offer until adResetTime has passed, though the stored 3 stays until the next
    // film.
    const int watched = data.adResetTime.IsOver() ? 0 : data.adWatchCount;
    return rule.isEnable && watched < rule.totalAd && Ask(&AdManager::IsRewardVideoAvailable) && !IsIsleClosing();
}

Countdown ActiveEventEnergyShopManager::AdWait() const {
    const int all = Ask(&AdConfigManager::GetEventExtraEnergyConfig).totalAd;
    // While films are left there is nothing to wait for, so an empty countdown is returned.
    return data.adWatchCount < all ? Countdown() : data.adResetTime;
}

int ActiveEventEnergyShopManager::AdWatchEnergyCount() const {
    return Ask(&AdConfigManager::GetEventExtraEnergyConfig).energyCount;
}

void ActiveEventEnergyShopManager::ShowFilm(CallbackWith<bool> then) {
    Tell(&AdManager::ShowRewardAd, std::move(then));
}

void ActiveEventEnergyShopManager::OnAdWatched() {
    // The window starts with its first film, not its last: the count goes to 0, the timer begins,
    // and the film itself then makes it 1. Later films leave the timer alone.
    if (data.adResetTime.IsOver()) {
        data.adWatchCount = 0;
        data.adResetTime.Begin(Ask(&AdConfigManager::GetEventExtraEnergyConfig).resetTimeInSeconds);
    }
    ++data.adWatchCount;
    Save();
    Tell(&ActiveEventAnalyticEventHelper::UniqeDataEvent, ActiveEventUniqeDataType::Energy_Ads);
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_AdsData, Ask(&ActiveEventManager::GetEventName),
         "ActiveEventEnergyShop", Text(AdWatchEnergyCount()));
}

}  // namespace com::brenk::merge_game

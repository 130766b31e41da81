/*
 * Holds the list of booster offers and answers which of them this player can buy. OnCreated lays
 * the remote settings over the list, and OnStarted then registers for changes of boosters. From
 * there on a booster that starts can clear the saved mark for a visited tab, and queues a popup
 * about itself. The list for sale is worked out anew at each call, so it follows the state of the
 * boosters without being kept in step.
 */
#include "game/shop/boosters/BoosterEventShopManager.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/boosters/BoosterEventInfoPopup.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventShopManager)

namespace {
constexpr const char* kTabOpened = "BoosterTabNotifyIcon";
}

// Remote settings name an entry by its place in the list, and replace all of it but the description.
void BoosterEventShopManager::OnCreated() {
    Manager::OnCreated();
    const auto told =
        FirebaseRemoteConfig::GetRemoteData("BoosterShopConfig", OrderedMap<int, BoosterEventShopConfig>());
    for (auto [place, config] : told) {
        // Remote settings can change entries but not add any: with three entries, places -1 and 3
        // are skipped.
        if (place < 0 || place >= int(boosterEventShopConfigs.size())) continue;
        auto& own = boosterEventShopConfigs[size_t(place)];
        config.description = own.description;
        own = config;
    }
}

void BoosterEventShopManager::OnStarted() {
    Tell(&BoosterEventManager::RegisterOnChange, {this, &BoosterEventShopManager::OnBooster});
}

// The player hears of each booster that runs, unless it is over when its turn comes.
void BoosterEventShopManager::OnBooster(int id, bool isOn) {
    if (!isOn) return;
    // Only a booster that is news clears the mark, so hearing of a known one again doesn't call
    // the player back to the tab.
    if (BoosterEventManager::Instance->IsNews(id)) SetBoostsTabOpened(false);
    const auto tell = [id] {
        auto* info = GameplayUIManager::Find<BoosterEventInfoPopup>();
        if (info && Ask(&BoosterEventManager::IsBoosterEventEnable, id)) info->Show(id, false);
    };
    const DateTime end = BoosterEventManager::Instance->GetEventEndTime(id);
    Tell(&Greetings::Invite, Text("booster ", id), end, {this, tell});
}

std::vector<BoosterEventShopConfig> BoosterEventShopManager::GetBoosterShopConfig() const {
    std::vector<BoosterEventShopConfig> sold;
    for (const auto& config : boosterEventShopConfigs) {
        const bool hasPrice = config.gemPurchase > 0 || !config.productId.empty();
        const bool isForSale = config.isPurchaseable && hasPrice && config.timeInSeconds > 0;
        if (isForSale && Ask(&BoosterEventManager::IsOpenToPlayer, config.eventId)) sold.push_back(config);
    }
    return sold;
}

// With nothing for sale the tab counts as visited, whatever the saved mark says.
bool BoosterEventShopManager::IsBoostsTabOpened() const { return !IsEventPurchaseable() || GetFlag(kTabOpened); }
void BoosterEventShopManager::SetBoostsTabOpened(bool isOpened) { SetFlag(kTabOpened, isOpened); }

}  // namespace com::brenk::merge_game

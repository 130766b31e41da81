#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Some time of a booster, and what it costs: gems, or else money.
struct BoosterEventShopConfig {
    bool isPurchaseable = true;
    int eventId = 0;
    std::string productId;
    int timeInSeconds = 7200;
    int gemPurchase = 0;
    std::string description;
    FIELDS(isPurchaseable, eventId, productId, timeInSeconds, gemPurchase, description)
};

// The boosters that are for sale.
class BoosterEventShopManager : public Manager<BoosterEventShopManager> {
public:
    std::vector<BoosterEventShopConfig> GetBoosterShopConfig() const;             // what this player can buy
    bool IsEventPurchaseable() const { return !GetBoosterShopConfig().empty(); }  // whether there is anything

    // The player has looked at the boosters since the last one began.
    bool IsBoostsTabOpened() const;
    void SetBoostsTabOpened(bool isOpened);

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<BoosterEventShopManager>, boosterEventShopConfigs)

private:
    void OnBooster(int id, bool isOn);

    std::vector<BoosterEventShopConfig> boosterEventShopConfigs;
};

}  // namespace com::brenk::merge_game

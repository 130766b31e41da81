#pragma once

#include "game/shop/energy/EnergyShopManager.h"

namespace com::brenk::merge_game {

// The energy shop of a live event's isle. It has a record and offers of its own, and counts its own films.
class ActiveEventEnergyShopManager : public EnergyShopManager {
public:
    void OnPackBought(int price, bool isLongNap) override;

    bool IsAdAvailable() const override;
    Countdown AdWait() const override;
    int AdWatchEnergyCount() const override;

    const std::vector<DecoyOfferRemoteConfig>& GetDecoyOfferConfig() const override { return decoyOfferRemoteConfigs; }
    bool ShowOneTimeOffer() override;

    FIELDS_OF(EnergyShopManager, decoyOfferRemoteConfigs)

protected:
    std::optional<std::string> GetSavedData() const override;
    void SaveData(std::string json) override;
    void ShowFilm(CallbackWith<bool> then) override;  // reported by its own name
    void OnAdWatched() override;

private:
    std::vector<DecoyOfferRemoteConfig> decoyOfferRemoteConfigs;
    bool isDecoyOfferShown = false;  // since the player came
};

}  // namespace com::brenk::merge_game

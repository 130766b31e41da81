#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/time/SpinActiveTimeData.h"
#include "game/shop/energy/EnergyShopData.h"
#include "game/shop/offers/OfferRecords.h"
#include "game/shop/wheel/PremiumSpinWheelConfig.h"

namespace com::brenk::merge_game {

// Knows what the energy shop has to give: a free turn of the wheel at some times of the day, long naps that cost more
// and more, films, and the turns of the premium wheel. The shop of another board builds on it, keeps its record
// elsewhere and counts its films by rules of its own.
class EnergyShopManager : public Manager<EnergyShopManager> {
public:
    // The free turn. The first one is there at any time.
    bool IsEnergyTutorialComplete() const { return data.isTutorialComplete; }
    bool IsCurruntSpinCollected() const { return data.isClaimSpinReward; }
    bool IsClaimTimerIsTicking() const;  // the wheel turns at this time of the day
    bool IsClaimTimerTick() const { return IsClaimTimerIsTicking() && !data.isClaimSpinReward; }
    bool IsSpinThere() const;
    bool ClaimSpinReward();  // whether there was one
    Countdown NextSpin() const { return data.endTimeForResetSpinWheel; }
    std::vector<merge_game::SpinActiveTimeData> SpinActiveTimeData() const { return spinActiveTimeData; }

    // Naps for coins
    int AdvancePackBuyCount() const { return data.advancePackBuyCount; }  // since they cost as little as at first
    Countdown AdvancePackEnd() const { return data.endTimeForAdvancePack; }
    virtual void OnPackBought(int price, bool isLongNap);

    // Energy for a film
    virtual bool IsAdAvailable() const;
    virtual Countdown AdWait() const;  // until there are new ones; over while some are left
    virtual int AdWatchEnergyCount() const;
    void ShowAd(CallbackWith<bool> then);

    // Energy for money. The list may have fewer entries than there are places for them.
    virtual const std::vector<DecoyOfferRemoteConfig>& GetDecoyOfferConfig() const;
    virtual bool ShowOneTimeOffer();  // opens one for a player who lacks energy; false: there is none

    bool HasFreeEnergy() const;  // and the player knows of it

    // The premium wheel has a new set of turns each day. A turn that remote settings leave out isn't offered.
    const PremiumSpinWheelRemoteConfigData& PremiumSpinConfig() const { return premiumSpinWheelRemoteConfigData; }
    int PremiumSpinTurn() const;  // which of the set comes next, counted from 0; -1: none today
    int PremiumSpinTotalAttempts() const { return data.premiumSpinTotalAttempts; }
    void CountPremiumSpinSet();
    void CountPremiumSpinTurn();

    void OnStarted() override;

    FIELDS_OF(Manager<EnergyShopManager>, spinActiveTimeData, timerStartForBuyCount, premiumSpinWheelRemoteConfigData)

protected:
    virtual std::optional<std::string> GetSavedData() const;
    virtual void SaveData(std::string json);
    void AdvancedePackBuy();  // counts a long nap
    virtual void ShowFilm(CallbackWith<bool> then);
    virtual void OnAdWatched();  // counts it
    void Save();

    EnergyShopData data;

private:
    void OnSecond(DateTime = {});
    void ResetPremiumSpinWheel();
    void SetSpinTimeActiveSlot(int merge_game::SpinActiveTimeData::*edge);
    void ResetSpinTimer();

    std::vector<merge_game::SpinActiveTimeData> spinActiveTimeData;  // from morning to evening
    int timerStartForBuyCount = 2;  // a day after so many long naps they cost as little as at first
    PremiumSpinWheelRemoteConfigData premiumSpinWheelRemoteConfigData;
};

}  // namespace com::brenk::merge_game

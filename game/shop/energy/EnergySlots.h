#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/ui/TimerPill.h"

namespace com::brenk::merge_game {

// A card of the energy shop. While the shop is open each one looks every second at what it has to offer; it loses its
// colours while that is nothing.
class EnergySlot : public Component {
public:
    virtual void SetLayout() = 0;

    FIELDS_OF(Component)

protected:
    void SetAvailable(bool isThere) { object.Need<Button>().isInteractable = isThere; }
};

// The free turn of the wheel, or how long it takes until the next one. An arrow points at the very first one.
class SpinSlot : public EnergySlot {
public:
    void SetLayout() override;
    void OnSpinClaimButtonClick();

    FIELDS_OF(EnergySlot, claimButton, timer, pointer, wheel)
    OPERATIONS(OnSpinClaimButtonClick)

private:
    Ref<GameObject> claimButton;
    Ref<TimerPill> timer;
    Ref<GameObject> pointer;
    Ref<GameObject> wheel;  // in the light, while it may be spun
};

// Energy for coins: what is bought is what was shown.
class CoinEnergySlot : public EnergySlot {
public:
    void OnBuyButtonClick();

    FIELDS_OF(EnergySlot, energyText, buyButton)
    OPERATIONS(OnBuyButtonClick)

protected:
    void Offer(int newPrice, int newEnergy, int newExtra = 0);
    virtual bool IsLongNap() const { return false; }

private:
    Ref<Label> energyText;
    Ref<PriceButton> buyButton;
    int price = 0;
    int energy = 0, extra = 0;
};

// Energy for all coins of a player who has few, one for every ten.
class EnergyPackSlot : public CoinEnergySlot {
public:
    void SetLayout() override;

    FIELDS_OF(CoinEnergySlot, minimumCoinForEnergyPack)

private:
    int minimumCoinForEnergyPack = 350;  // who has more isn't offered it
};

// Up to so many purchases it costs so much.
struct EnergyAdvancePackBuyConfig {
    int buyCount = 0;
    int coinValue = 0;
    FIELDS(buyCount, coinValue)
};

// A long nap, and a little more. Each costs more than the one before, until a day has passed.
class AdvancePackSlot : public CoinEnergySlot {
public:
    void SetLayout() override;

    FIELDS_OF(CoinEnergySlot, advancedPackGiveEnergyCount, advancedPackGiveExtraEnergyCount,
              energyAdvancePackBuyConfigs, advancedPackBuyMaxValue, extraText, timer)

private:
    bool IsLongNap() const override { return true; }

    int advancedPackGiveEnergyCount = 0;
    int advancedPackGiveExtraEnergyCount = 0;
    std::vector<EnergyAdvancePackBuyConfig> energyAdvancePackBuyConfigs;
    int advancedPackBuyMaxValue = 1050;  // after all of these
    Ref<Label> extraText;
    Ref<TimerPill> timer;  // until it costs as little as at first
};

// Energy for a film, or how long it takes until there is another one.
class EnergyAdSlot : public EnergySlot {
public:
    void SetLayout() override;
    void OnAdWatchButtonClick();

    FIELDS_OF(EnergySlot, energyText, watchButton, timer)
    OPERATIONS(OnAdWatchButtonClick)

private:
    void OnShown(int energy, bool isWatched);

    Ref<Label> energyText;
    Ref<GameObject> watchButton;
    Ref<TimerPill> timer;
    bool isShown = false;  // a film plays just now
};

}  // namespace com::brenk::merge_game

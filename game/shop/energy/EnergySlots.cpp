/*
 * Draws the cards of the energy shop from the state of EnergyShopManager and passes taps on.
 * SetLayout is called again and again, so it works out the whole look of a card each time. For
 * coins, Offer stores the deal that a later tap pays for; for a film, the manager adds the energy
 * and the card only shows it.
 */
#include "game/shop/energy/EnergySlots.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"
#include "game/services/ads/AdManager.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/energy/EnergyView.h"
#include "game/shop/wheel/SpinWheelView.h"

namespace com::brenk::merge_game {

REGISTER(SpinSlot)
REGISTER(EnergyPackSlot)
REGISTER(AdvancePackSlot)
REGISTER(EnergyAdSlot)

namespace {
std::string EnergyText(int energy) { return Text(IconOf(Counted::Energy), energy); }
}  // namespace

// --- The free turn ---

void SpinSlot::SetLayout() {
    const bool isThere = Ask(&EnergyShopManager::IsSpinThere);
    SetAvailable(isThere);
    claimButton->SetActive(isThere);
    wheel->SetActive(isThere);
    pointer->SetActive(!Ask(&EnergyShopManager::IsEnergyTutorialComplete));
    timer->object.SetActive(!isThere);
    if (!isThere) timer->ShowUntil(Ask(&EnergyShopManager::NextSpin));
}

void SpinSlot::OnSpinClaimButtonClick() {
    GameplayUIManager::Instance->ShowView<SpinWheelView>();
    object.NeedAbove<EnergyView>().Hide();
}

// --- For coins ---

void CoinEnergySlot::Offer(int newPrice, int newEnergy, int newExtra) {
    price = newPrice;
    energy = newEnergy;
    extra = newExtra;
    energyText->text = EnergyText(energy);
    buyButton->Ask(Counted::Coins, price);
}

void CoinEnergySlot::OnBuyButtonClick() {
    const auto onPaid = [this] {
        // Given only once the coins are paid. The extra is added here, while energyText shows the
        // amount without it.
        Give(Counted::Energy, energy + extra, *energyText);
        Tell(&EnergyShopManager::OnPackBought, price, IsLongNap());
        object.NeedAbove<EnergyShopView>().Thank();
    };
    DataManager::Coin().Add(-price, {this, onPaid});
    // A purchase can change what the other cards offer, so they are redrawn now and not at the
    // next second.
    object.NeedAbove<EnergyShopView>().SetLayout();
}

void EnergyPackSlot::SetLayout() {
    constexpr int kCoinsForOne = 10;
    // Whole division leaves the odd coins with the player: 127 coins buy 12 energy for 120, and 7
    // remain.
    const int coins = DataManager::Coin().Value(), energyForAll = coins / kCoinsForOne;
    // Exactly 10 coins aren't enough to show the card, while exactly the maximum still is.
    object.SetActive(kCoinsForOne < coins && coins <= minimumCoinForEnergyPack);
    Offer(energyForAll * kCoinsForOne, energyForAll);
}

void AdvancePackSlot::SetLayout() {
    const int bought = Ask(&EnergyShopManager::AdvancePackBuyCount);
    // The steps must be sorted by buyCount. With steps of 2 for 300 and 4 for 500, naps already
    // bought cost the next one 300 at 0 or 1, 500 at 2 or 3, and advancedPackBuyMaxValue from 4
    // on.
    const auto isAhead = [=](auto& step) { return step.buyCount > bought; };
    const auto step = std::ranges::find_if(energyAdvancePackBuyConfigs, isAhead);
    Offer(step == energyAdvancePackBuyConfigs.end() ? advancedPackBuyMaxValue : step->coinValue,
          advancedPackGiveEnergyCount, advancedPackGiveExtraEnergyCount);
    extraText->text = Text("+", EnergyText(advancedPackGiveExtraEnergyCount));

    const Countdown end = Ask(&EnergyShopManager::AdvancePackEnd);
    timer->object.SetActive(!end.IsOver());
    if (!end.IsOver()) timer->ShowUntil(end);
}

// --- For a film ---

void EnergyAdSlot::SetLayout() {
    object.SetActive(AdManager::IsAdEnable());
    SetAvailable(!isShown && Ask(&EnergyShopManager::IsAdAvailable));
    const Countdown wait = Ask(&EnergyShopManager::AdWait);
    // Button and timer follow the wait alone. With no wait but no film to be had, the button stays
    // and the card can't be used.
    watchButton->SetActive(wait.IsOver());
    timer->object.SetActive(!wait.IsOver());
    if (!wait.IsOver()) timer->ShowUntil(wait);
    energyText->text = EnergyText(Ask(&EnergyShopManager::AdWatchEnergyCount));
}

void EnergyAdSlot::OnAdWatchButtonClick() {
    // The look of the card may be a second old, so availability is asked again. The flag is set
    // before the film is requested, which stops a second tap from starting another.
    if (isShown || !Ask(&EnergyShopManager::IsAdAvailable)) return;
    isShown = true;
    SetLayout();
    const auto onShown = [=, this, energy = Ask(&EnergyShopManager::AdWatchEnergyCount)](bool isWatched) {
        OnShown(energy, isWatched);
    };
    Tell(&EnergyShopManager::ShowAd, {this, onShown});
}

void EnergyAdSlot::OnShown(int energy, bool isWatched) {
    isShown = false;
    SetLayout();
    if (!isWatched) return;
    // ShowAd added the energy before it called back, so it is only shown here; giving it again
    // would double it.
    Fly(Counted::Energy, energy, energyText->object);
    object.NeedAbove<EnergyShopView>().Thank();
}

}  // namespace com::brenk::merge_game

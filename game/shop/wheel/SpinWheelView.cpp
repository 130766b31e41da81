/*
 * Runs the energy wheel from the click to the reward. A click draws the section, claims the turn
 * and adds the energy, all before the wheel moves; what follows the landing only shows what was
 * won. A section with a slot goes through Reward, which closes the window by itself, while the
 * painted jackpot opens jackpotView. Sections and configs share their numbering, so the order of
 * the configs matters.
 */
#include "game/shop/wheel/SpinWheelView.h"

#include "game/core/currencies/Currency.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/sound/SoundManager.h"
#include "game/presentation/effects/Give.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/energy/EnergyShopManager.h"

namespace com::brenk::merge_game {

REGISTER(SpinWheelView)

void SpinWheelView::OnShowStart() {
    constexpr int kMuch = 80;
    WheelView::OnShowStart();
    spinButton->object.SetActive(true);
    for (size_t section = 0; section < spinWheelReawardConfigs.size(); ++section) {
        const int energy = spinWheelReawardConfigs[section].rewardAmount;
        // 79 still gets the small icon, 80 the big one.
        const auto icon = energy < kMuch ? RewardIconId::ENERGY_SMALL : RewardIconId::ENERGY_BIG;
        if (auto* slot = spinWheel->Slot(int(section))) slot->Show(PictureOf(icon), energy);
    }
}

// The time of this turn may have passed while the window was open.
void SpinWheelView::OnSpinButtonClick() {
    const int section = Draw(), energy = spinWheelReawardConfigs.at(size_t(section)).rewardAmount;
    // The claim comes before the energy is added, so a refused turn brings nothing.
    if (!Ask(&EnergyShopManager::ClaimSpinReward)) {
        ToastMessageView::Tell("Wheel is yawning");
        return Hide();
    }
    CurrencyOf(Counted::Energy).Add(energy);
    Tell(&AnalyticsEventManager::LogEvent_EnergyShopData, "spin_Claim");
    Tell(&AnalyticsEventManager::LogEvent_EnergySpinWheelData, energy);
    spinButton->object.SetActive(false);
    Turn(section, {this, [=, this] { OnLanded(section, energy); }});
}

// The result is a section number. Until the energy tutorial is complete it is 0, the jackpot.
int SpinWheelView::Draw() const {
    if (!Ask(&EnergyShopManager::IsEnergyTutorialComplete)) return 0;
    std::vector<int> weights;
    for (const auto& config : spinWheelReawardConfigs) weights.push_back(config.priority);
    const int drawn = Random::Weighted(weights);
    // When the weights yield no section, each one gets the same chance.
    return drawn < 0 ? Random::Range(0, int(weights.size())) : drawn;
}

void SpinWheelView::OnLanded(int section, int energy) {
    SpinWheelSlot* slot = spinWheel->Slot(section);
    if (!slot) return jackpotView->ShowView(energy);
    Start(Reward(slot, energy));
}

// The energy was added at the click, so nothing is added here. Hide works because the wheel has
// stopped by now.
Routine SpinWheelView::Reward(Ref<SpinWheelSlot> slot, int energy) {
    co_await Seconds(1);
    Fly(Counted::Energy, energy, slot->object);
    SoundManager::Play(SFXType::SpinWheelReward);
    co_await Seconds(0.5f);
    Hide();
}

void SpinWheelView::OnHideStart() {
    WheelView::OnHideStart();
    if (jackpotView->IsActive()) jackpotView->LetFly();
}

// The jackpot stays up while the window closes and goes only afterwards.
void SpinWheelView::OnViewHideDone() {
    WheelView::OnViewHideDone();
    jackpotView->Hide();
}

}  // namespace com::brenk::merge_game

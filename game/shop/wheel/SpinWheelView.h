#pragma once

#include "game/shop/wheel/JackpotView.h"
#include "game/shop/wheel/WheelView.h"

namespace com::brenk::merge_game {

// A section of the energy wheel, and how often it is drawn beside the others.
struct SpinWheelReawardConfig {
    int rewardAmount = 0;
    int priority = 0;
    FIELDS(rewardAmount, priority)
};

// The free turn of the energy shop. Its first section is the jackpot, which the very first turn always wins.
class SpinWheelView : public WheelView {
public:
    void OnSpinButtonClick();

    void OnShowStart() override;
    void OnHideStart() override;
    void OnViewHideDone() override;

    FIELDS_OF(WheelView, jackpotView, spinWheelReawardConfigs)
    OPERATIONS(OnSpinButtonClick)

private:
    int Draw() const;
    void OnLanded(int section, int energy);
    Routine Reward(Ref<SpinWheelSlot> slot, int energy);

    Ref<JackpotView> jackpotView;
    std::vector<SpinWheelReawardConfig> spinWheelReawardConfigs;  // the jackpot, which is painted, and then the slots
};

}  // namespace com::brenk::merge_game

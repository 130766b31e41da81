#pragma once

#include "game/shop/energy/EnergySlots.h"

namespace com::brenk::merge_game {

// The pass of a season, which brings more energy: it is still to come, for sale, or bought.
class SeasonPassSlot : public EnergySlot {
public:
    void SetLayout() override;
    void OnBuyButtonClick();

    FIELDS_OF(EnergySlot, comingSoon, buyButton, claimed)
    OPERATIONS(OnBuyButtonClick)

private:
    Ref<GameObject> comingSoon;
    Ref<GameObject> buyButton;
    Ref<GameObject> claimed;
};

}  // namespace com::brenk::merge_game

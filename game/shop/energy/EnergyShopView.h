#pragma once

#include "game/core/views/SubView.h"

namespace com::brenk::merge_game {

// The cards of the energy shop, each of which is an EnergySlot.
class EnergyShopView : public SubView {
public:
    void SetLayout();

    void OnActivated() override { Start(LookEachSecond()); }

    FIELDS_OF(SubView)

private:
    Routine LookEachSecond();
};

}  // namespace com::brenk::merge_game

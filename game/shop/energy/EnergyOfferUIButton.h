#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Leads to the energy that costs real money.
class EnergyOfferUIButton : public Component {
public:
    void OnButtonClick();

    FIELDS_OF(Component)
    OPERATIONS(OnButtonClick)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/ui/TimerPill.h"

namespace com::brenk::merge_game {

// Opens an offer while it lasts, and says how long that is.
class IAPOfferViewButton : public Component {
public:
    int offerID = 0;

    void OnButtonClick();

    void OnActivated() override;

    FIELDS_OF(Component)
    OPERATIONS(OnButtonClick)
};

}  // namespace com::brenk::merge_game

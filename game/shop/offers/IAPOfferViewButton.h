#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Opens an offer while it lasts.
class IAPOfferViewButton : public Component {
public:
    int offerID = 0;

    void OnButtonClick();

    FIELDS_OF(Component, TimerText)
    OPERATIONS(OnButtonClick)

private:
    Ref<Label> TimerText;
};

}  // namespace com::brenk::merge_game

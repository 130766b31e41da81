#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

// Opens the treasure train, which runs as long as the star event beside it.
class TreasureTrainButton : public EventButton {
public:
    void SetButton();

    FIELDS_OF(EventButton)
};

}  // namespace com::brenk::merge_game

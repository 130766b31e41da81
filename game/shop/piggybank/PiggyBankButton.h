#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Shows how full the piggy bank is.
class PiggyBankButton : public Component {
public:
    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Knows what the market has, and for how long.
class MarketManager : public Manager<MarketManager> {
public:
    TimeSpan MarketResetReaminTime() const;  // until there are other things

    FIELDS_OF(Manager<MarketManager>)
};

}  // namespace com::brenk::merge_game

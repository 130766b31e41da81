#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What a player gets for his money. It is remembered from before he pays until he has got it, over restarts too, so it
// carries all it needs and leans on no window.
class PaidGrant : public Referable {
public:
    virtual bool Give() const = 0;  // false: it can't be given here; the next board is asked

    FIELDS()
};

}  // namespace com::brenk::merge_game

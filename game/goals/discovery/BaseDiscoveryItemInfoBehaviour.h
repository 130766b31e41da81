#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Which book of discoveries an item is looked up in. Each kind of play has its own.
class BaseDiscoveryItemInfoBehaviour {
public:
    virtual ~BaseDiscoveryItemInfoBehaviour() = default;
    virtual bool IsItemDiscovered(int, int) const { return false; }  // item id, level
    FIELDS()
};

}  // namespace com::brenk::merge_game

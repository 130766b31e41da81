#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class DiscoveryBook;

// Which book an item is looked up in. Each kind of play has its own.
class BaseDiscoveryItemInfoBehaviour {
public:
    virtual ~BaseDiscoveryItemInfoBehaviour() = default;
    virtual DiscoveryBook* Book() const { return nullptr; }
    FIELDS()
};

}  // namespace com::brenk::merge_game

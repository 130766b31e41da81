#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The decorations that are made one after the other.
class DecorationManager : public SerializedManager<DecorationManager> {
public:
    bool IsDecorationItem(int itemId) const;

    FIELDS_OF(SerializedManager<DecorationManager>)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Keeps the order in which the things on the board are drawn.
class RuntimeSortHandler : public SerializedManager<RuntimeSortHandler> {
public:
    void Arrange(vec3 origin);

    FIELDS_OF(SerializedManager<RuntimeSortHandler>)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "engine/objects/Component.h"

namespace engine {

// Holds for its object and everything below: how visible it is, and whether it takes part in touches.
class Group : public Component {
public:
    float alpha = 1;
    bool isInteractable = true;  // off: the controls below are dead, but still in the way
    bool blocksRays = true;      // off: touches go through to what lies behind

    FIELDS_OF(Component, alpha, isInteractable, blocksRays)
};

}  // namespace engine

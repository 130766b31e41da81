#pragma once

#include "engine/ui/Part.h"

namespace engine {

// Holds for its object and everything below: how visible it is, and whether it takes part in touches.
class Group : public Part {
public:
    float alpha = 1;
    bool isInteractable = true;  // off: the controls below are dead, but still in the way
    bool blocksRays = true;      // off: touches go through to what lies behind

    FIELDS_OF(Part, alpha, isInteractable, blocksRays)
};

}  // namespace engine

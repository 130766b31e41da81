#pragma once

#include "engine/ui/Part.h"

namespace engine {

// Shows what stands below its object only within its object's rectangle, and lets it be touched only there.
class Mask : public Part {
public:
    vec2 softEdge{0};  // so much of it fades at the left and right, and at the top and bottom

    FIELDS_OF(Part, softEdge)
};

}  // namespace engine

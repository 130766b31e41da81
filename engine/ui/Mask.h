#pragma once

#include "engine/ui/Part.h"

namespace engine {

// Shows what stands below its object only within its object's rectangle, and lets it be touched only there.
class Mask : public Part {
public:
    FIELDS_OF(Part)
};

}  // namespace engine

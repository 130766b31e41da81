#pragma once

#include "engine/data/Fields.h"

namespace engine {

// A way of drawing that several things share. Two are the same only if they are one and the same record.
struct Material {
    float grey = 0;  // how much of the colours is gone, from 0 to 1
    FIELDS(grey)
};

}  // namespace engine

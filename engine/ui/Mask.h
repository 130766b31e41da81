#pragma once

#include "engine/ui/Rect.h"

namespace engine {

// Shows what stands below its object only within its object's rectangle, and lets it be touched only there.
class Mask : public Component {
public:
    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component)
};

}  // namespace engine

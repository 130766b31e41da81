#pragma once

#include "engine/objects/Component.h"

namespace engine {

// A component that counts when the UI is drawn or touched: what it is to show, and all that holds for things below it.
class Part : public Component {
public:
    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component)
};

}  // namespace engine

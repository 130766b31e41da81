#pragma once

#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// Lets its object grow to its size whenever it is switched on.
class Entrance : public Component {
public:
    void OnCreated() override;
    void OnActivated() override;

    FIELDS_OF(Component)

private:
    vec3 whole{1};
    Growth growth;
};

}  // namespace com::brenk::merge_game

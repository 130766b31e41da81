#pragma once

#include "game/core/managers/ManagerInstanceLoader.h"

namespace com::brenk::merge_game {

// Boots the game: switches the managers on one at a time, each when the one before it is ready.
class ManagerLoader : public Component {
public:
    std::vector<Ref<ManagerInstanceLoader>> managers;

    void OnCreated() override;

    FIELDS_OF(Component, managers)

private:
    Routine SwitchOnInOrder();
};

}  // namespace com::brenk::merge_game

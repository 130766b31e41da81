#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Something in a window or around the island, by its name there: { "view": "QuestInfoView", "name": "findButton" }
// Without a window it stands around the board: { "name": "StorageButton" }
struct OnScreen {
    const ComponentClass* view = nullptr;
    std::string name;

    GameObject* Find() const;  // may find nothing

    FIELDS(view, name)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Something on the land that reminds of a story: it is there once the book has a certain thing.
class Keepsake : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, itemId, level)

private:
    void OnNewInBook(int newItemId, int newLevel);
    void Appear();

    int itemId = -1;
    int level = 0;
};

}  // namespace com::brenk::merge_game

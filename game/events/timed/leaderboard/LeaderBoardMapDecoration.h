#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The banner of the player's floor on the island. A tap on it shows all floors.
class LeaderBoardMapDecoration : public Component, public TapTarget {
public:
    void SetLeaugeSprite();

    void OnStarted() override;
    void OnTap() override;

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/shop/pixies/Pixi.h"

namespace com::brenk::merge_game {

// Walks in its sleep, and thanks with energy whoever wakes it.
class BoosterEventEnergyPixi : public Pixi {
public:
    void Init(const Rewards& carried) override;
    void OnClick() override;

    FIELDS_OF(Pixi)
};

}  // namespace com::brenk::merge_game

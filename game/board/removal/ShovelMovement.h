#pragma once

#include "game/board/movement/CarryMovement.h"

namespace com::brenk::merge_game {

// Carries the shovel from its button to a cell.
class ShovelMovement : public CarryMovement {
public:
    FIELDS_OF(CarryMovement)

protected:
    bool IsInHand() const override;
    void CarryTo(vec3 place, BaseCell* over) override;
    BaseCell* CellAt(vec3 position) const override;
    void PutOn(BaseCell* cell) override;
    void PutAway() override;
};

}  // namespace com::brenk::merge_game

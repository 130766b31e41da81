#pragma once

#include "game/board/movement/BaseItemMovement.h"

namespace com::brenk::merge_game {

class BaseCell;

// Carries something from a control of the UI to a cell: the shovel, somebody out of the bag.
class CarryMovement : public BaseItemMovement {
public:
    bool ItemPick(vec3 position) override;
    vec3 ItemDrag(vec3 position) override;
    void ItemPut(vec3 position) override;
    void OnTouchCancel() override;
    bool IsUIMovement() const override { return true; }

    FIELDS_OF(BaseItemMovement, cellLayerMask)

protected:
    virtual bool IsInHand() const = 0;
    virtual BaseCell* CellAt(vec3 position) const;         // the one that is meant there; none: beside the land
    virtual void CarryTo(vec3 place, BaseCell* over) = 0;  // a step towards it, each frame
    virtual void PutOn(BaseCell* cell) = 0;
    virtual void PutAway() = 0;

private:
    LayerMask cellLayerMask{"Cell"};
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/movement/BaseItemMovement.h"

namespace com::brenk::merge_game {

// Carries the shovel from its button to a cell.
class ShovelMovement : public BaseItemMovement {
public:
    bool ItemPick(vec3 position) override;
    vec3 ItemDrag(vec3 position) override;
    void ItemPut(vec3 position) override;
    void OnTouchCancel() override;
    bool IsUIMovement() const override { return true; }

    FIELDS_OF(BaseItemMovement, cellLayerMask)

private:
    LayerMask cellLayerMask{"Cell"};
};

}  // namespace com::brenk::merge_game

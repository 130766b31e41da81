#pragma once

#include "game/board/movement/CarryMovement.h"

namespace com::brenk::merge_game {

class UIItemSpriteHandlerView;

// Carries somebody out of the bag to a cell; where there is no room, he goes back to his place.
class MetaStorageItemOutMovment : public CarryMovement {
public:
    void Lift(int itemId, int level, Image& from);

    FIELDS_OF(CarryMovement, carried)

protected:
    bool IsInHand() const override { return itemId >= 0; }
    void CarryTo(vec3 place, BaseCell* over) override;
    void PutOn(BaseCell* cell) override;
    void PutAway() override;

private:
    Ref<UIItemSpriteHandlerView> carried;
    int itemId = -1;  // nobody
    int level = 0;
    Ref<Image> from;  // unseen meanwhile
};

}  // namespace com::brenk::merge_game

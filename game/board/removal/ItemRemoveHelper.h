#pragma once

#include "game/board/removal/Shovel.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseCell;
class BaseItem;

// The shovel: while its button is pressed all that can be removed glows, and what it is dropped on goes if the player
// says yes.
class ItemRemoveHelper : public Manager<ItemRemoveHelper> {
public:
    bool isRemoveEnable = false;  // it is out
    merge_game::Shovel& Shovel() const { return *transformItemRemoveShovel; }

    void ResetShovelPosition();  // to the finger
    void SetEnableRemove(bool enable);
    void RemoveItemFormCell(BaseCell* cell);
    bool Glows(const BaseItem* item) const { return Contains(glowing, item); }

    FIELDS_OF(Manager<ItemRemoveHelper>, transformItemRemoveShovel)

private:
    void StopGlowing();
    static void Remove(BaseCell& cell);

    Ref<merge_game::Shovel> transformItemRemoveShovel;
    std::vector<Ref<BaseItem>> glowing;
};

}  // namespace com::brenk::merge_game

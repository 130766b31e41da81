#pragma once

#include "game/goals/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

// The store of the second island, which has nothing but dew. All that lies about comes in with a tap on one drop.
class MetaIngredientHelper : public InventoryManager {
public:
    FIELDS_OF(InventoryManager)

protected:
    void Recall() override;
    void SaveData() const override;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The player's store of ingredients, juices and water.
class InventoryManager : public SerializedManager<InventoryManager> {
public:
    std::vector<int> GetUnlockCrops() const;  // the chains that the player's level lets grow
    std::vector<int> GetUnlockIngredient() const;
    int GetIngredientSize(int itemId) const;  // how many of them are there
    bool IsAnyDragonRemainClaim() const;      // a dragon waits to be fetched

    FIELDS_OF(SerializedManager<InventoryManager>)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/managers/Manager.h"
#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

class BaseItem;

// What the player has of each: ingredients and water by item id, juice by its level.
struct InventorySaveData {
    OrderedMap<int, int> ingredients;
    OrderedMap<int, int> droplet;
    OrderedMap<int, int> juice;
    FIELDS(ingredients, droplet, juice)
};

// The player's store of ingredients, juices and water. Such things don't lie on the board for long: a tap on one brings
// in all of its kind.
class InventoryManager : public Manager<InventoryManager> {
public:
    OrderedMap<int, CharacterDiscoveryConfig> dragonInfo;  // dragons that may be fetched from the store

    void CollectToInventory(int itemId, int level, int size, const GameObject& from);
    void AddIngrediant(int itemId, int size);  // below 0: uses them up
    void AddDroplet(int itemId, int size);
    void AddJuice(int level, int size);
    int GetIngredientSize(int itemId) const { return data.ingredients.Get(itemId, 0); }
    int GetDropletSize(int itemId) const { return data.droplet.Get(itemId, 0); }
    OrderedMap<int, int> MissingOf(OrderedMap<int, int> ingredients) const;  // what of them isn't there
    int GetJuiceSize(int level) const { return data.juice.Get(level, 0); }
    const OrderedMap<int, int>& Ingredients() const { return data.ingredients; }
    const OrderedMap<int, int>& Juice() const { return data.juice; }

    // Fetches what of them is missing and lies on the board; false: nothing does.
    bool BringIn(const OrderedMap<int, int>& ingredients);

    // Crops that the player's level lets grow, and the ingredients that they give.
    std::vector<int> GetUnlockCrops() const { return Unlocked(ingredientsCropIds); }
    std::vector<int> GetUnlockIngredient() const { return Unlocked(ingredientsIds); }
    int GetCropOf(int ingredient) const;                       // what gives it; -1: nothing
    std::optional<RewardConfig> GetIngerdientForPixi() const;  // the crop of which the board has least
    int WeightOnBoard(int crop) const;                         // all of it, counted in pieces of the first level
    bool IsAnyDragonRemainClaim() const;                       // a dragon waits to be fetched

    void RegisterOnIngredientAdd(Callback callback) { onIngredientAdd.Add(std::move(callback)); }
    void DeregisterOnIngredientAdd(const Callback& callback) { onIngredientAdd.Remove(callback); }

    void OnCreated() override;

    FIELDS_OF(Manager<InventoryManager>, ingredientsIds, ingredientsCropIds, ingredientsCropUnlockLevels, dropletIds,
              dragonInfo)

protected:
    virtual void Recall();  // what is in the store
    virtual void SaveData() const;

    InventorySaveData data;

private:
    std::vector<int> Unlocked(const std::vector<int>& ids) const;
    void Add(OrderedMap<int, int>& to, int key, int size);
    Routine Sweep(std::vector<Ref<BaseItem>> items);

    // Three lists side by side: an ingredient, the crop that gives it, and the level from which on both are there.
    std::vector<int> ingredientsIds;
    std::vector<int> ingredientsCropIds;
    std::vector<int> ingredientsCropUnlockLevels;
    std::vector<int> dropletIds;
    RoutineRun sweepOfIngredients, sweepOfDroplets, sweepOfJuice;
    Listeners<> onIngredientAdd;
};

}  // namespace com::brenk::merge_game

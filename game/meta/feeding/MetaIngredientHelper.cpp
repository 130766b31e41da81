/*
 * Ties the inventory to the second island's saved data: Recall copies the stored ingredients in,
 * SaveData copies them back and saves.
 */
#include "game/meta/feeding/MetaIngredientHelper.h"

#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaIngredientHelper)

void MetaIngredientHelper::Recall() { data.ingredients = MetaDataManager::Instance->PlayerData().inventory; }

void MetaIngredientHelper::SaveData() const {
    MetaDataManager::Instance->PlayerData().inventory = data.ingredients;
    MetaDataManager::Instance->SavePlayerData();
}

}  // namespace com::brenk::merge_game

/*
 * Works out both sides of a swap for a family and takes away the animal that is given. The offers
 * come from the families' lists of met animals, and board and bag count as one stock. Nothing is
 * cached, so a list is only as fresh as its call.
 */
#include "game/meta/trading/AnimalTradeManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/meta/storage/MetaStorageManager.h"

namespace com::brenk::merge_game {

REGISTER(AnimalTradeManager)

std::vector<AnimalsOfKind> AnimalTradeManager::GetAllMaxLeveltem(AnimalCategory family) const {
    std::vector<AnimalsOfKind> animals;
    for (const int id : Ask(&AnimalCategoryHelper::GetMetByCategory, family)) {
        const ItemIdAndLevelConfig kind{id, ResourceManager::Instance->GetItemMaxLevel(id)};
        // Kinds without a single animal of the last level are left out.
        if (const int count = CountOf(kind)) animals.push_back({kind, count});
    }
    return animals;
}

std::vector<AnimalsOfKind> AnimalTradeManager::GetAllRecieveItem(AnimalCategory family) const {
    std::vector<AnimalsOfKind> animals;
    for (const int id : Ask(&AnimalCategoryHelper::GetMetByCategory, family))
        animals.push_back({{id, receiveItemLevel}, receiveItemCount});
    return animals;
}

int AnimalTradeManager::CountOf(const ItemIdAndLevelConfig& animal) const {
    // Two on the board and three in the bag make five.
    return int(AreaManager::Instance->GetSameTypeAllItemCell(animal.itemId, animal.level).size()) +
           Ask(&MetaStorageManager::GetItemCount, animal.itemId, animal.level);
}

bool AnimalTradeManager::RemoveItem(const ItemIdAndLevelConfig& animal) {
    // Returns at once, so that one call takes no more than one animal. The board is searched only
    // if the bag had none.
    if (Ask(&MetaStorageManager::RemoveItem, animal.itemId, animal.level)) return true;
    const auto cells = AreaManager::Instance->GetSameTypeAllItemCell(animal.itemId, animal.level);
    if (cells.empty()) return false;
    cells.front()->RemoveItem(nullptr, 0.15f);
    return true;
}

}  // namespace com::brenk::merge_game

#include "game/goals/characters/CharacterManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER(CharacterManager)

bool CharacterManager::IsCharacterDiscovered(int level) const {
    return !AreaManager::Instance->FindItemCell(ItemIDConstant::Character, level).empty();
}

int CharacterManager::GetCoinLevelAccordingToItemLevel(int itemId, int itemLevel) const {
    return std::clamp(itemLevel / 2, 0, std::max(0, ResourceManager::Instance->GetItemMaxLevel(itemId)));
}

}  // namespace com::brenk::merge_game

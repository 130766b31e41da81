#include "game/goals/characters/CharacterManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/NewRecipeView.h"

namespace com::brenk::merge_game {

REGISTER(CharacterManager)

bool CharacterManager::IsCharacterDiscovered(int level) const {
    return !AreaManager::Instance->FindItemCell(ItemIDConstant::Character, level).empty();
}

int CharacterManager::GetCoinLevelAccordingToItemLevel(int itemId, int itemLevel) {
    return std::clamp(itemLevel / 2, 0, std::max(0, ResourceManager::Instance->GetItemMaxLevel(itemId)));
}

bool CharacterManager::IsCharacterItem(int itemId) const {
    return std::any_of(characterItems.begin(), characterItems.end(),
                       [itemId](auto& entry) { return entry.second == itemId; });
}

int CharacterManager::GetOnGoingCharacterItem() const {
    for (auto& [level, pieces] : characterItems)
        if (!IsCharacterDiscovered(level)) return pieces;
    return ItemIDConstant::None;
}

RewardConfig CharacterManager::PieceOrCoin(int chain, int level) {
    if (chain == ItemIDConstant::None)
        return {ItemIDConstant::Coin, GetCoinLevelAccordingToItemLevel(ItemIDConstant::Coin, level)};
    return {chain, std::min(level, ResourceManager::Instance->GetItemMaxLevel(chain))};
}

// Who is here needs no more pieces.
void CharacterManager::AddNewCharacter(int, int level) {
    const int pieces = GetCharacterItemID(level);
    if (pieces != ItemIDConstant::None && AreaManager::Instance) AreaManager::Instance->ConvertAllItemToCoin(pieces);
    OnNewCharacterAdded.Raise();
}

void CharacterManager::NewRecipeUnlock() {
    auto unlocked = allRecipeConfigs;
    std::erase_if(unlocked, [](auto& recipe) { return recipe->unlockLevel != DataManager::Level().Value(); });
    if (auto* view = unlocked.empty() ? nullptr : GameplayUIManager::Find<NewRecipeView>()) view->Show(unlocked);
}

}  // namespace com::brenk::merge_game

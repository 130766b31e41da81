#include "game/goals/discovery/DiscoveryManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryManager)

// Once for each chain and level.
void DiscoveryManager::AddToDiscovery(int itemID, int level, GameObject*) {
    if (IsItemDiscovered(itemID, level)) return;
    DataManager::Instance->PlayerData().discoveries[itemID][level] = false;
    auto* heroes = CharacterManager::Instance.Get();
    if (heroes && itemID == ItemIDConstant::Character) heroes->AddNewCharacter(itemID, level);
    onAddToDiscovery.Raise(itemID, level);
    DataManager::Instance->SaveDiscovery();
}

bool DiscoveryManager::IsItemDiscovered(int itemId, int level) const {
    const auto* levels = DataManager::Instance->PlayerData().discoveries.Find(itemId);
    return levels && levels->Find(level);
}

void DiscoveryManager::SetArrowConfig(bool) { NotBuiltYet("DiscoveryManager::SetArrowConfig"); }

}  // namespace com::brenk::merge_game

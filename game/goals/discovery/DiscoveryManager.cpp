#include "game/goals/discovery/DiscoveryManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/discovery/BaseDiscoveryItemInfoBehaviour.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryManager)

namespace {

class MainDiscoveryInfo : public BaseDiscoveryItemInfoBehaviour {
public:
    bool IsItemDiscovered(int itemId, int level) const override {
        return Ask(&DiscoveryManager::IsItemDiscovered, itemId, level);
    }
    FIELDS_OF(BaseDiscoveryItemInfoBehaviour)
};
REGISTER_KIND(MainDiscoveryInfo, BaseDiscoveryItemInfoBehaviour)

}  // namespace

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

std::shared_ptr<DiscoveryUiConfig> DiscoveryManager::GetDiscoveryConfigUI(int itemId) {
    auto& page = discoveryUiConfigMapping[itemId];
    if (!page) page = DiscoveryUiConfig::OfChain(itemId);
    if (!page) LogError("discoveryUiConfigMapping not found");
    return page;
}

void DiscoveryManager::SetArrowConfig(bool) { NotBuiltYet("DiscoveryManager::SetArrowConfig"); }

}  // namespace com::brenk::merge_game

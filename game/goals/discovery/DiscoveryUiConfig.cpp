/*
 * Builds one page of the discovery book from an item chain, one entry per level. An entry stores
 * ids rather than a picture, and looks up its picture and name in the catalogue when asked.
 */
#include "game/goals/discovery/DiscoveryUiConfig.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/services/localization/MergeLocalization.h"

namespace com::brenk::merge_game {

Picture DiscoveryUiItemConfig::GetRender() const { return ResourceManager::Instance->GetItemRender(itemId, itemLevel); }

std::string DiscoveryUiItemConfig::GetName() const {
    if (!itemName.empty()) return itemName;
    return MergeLocalization::GetTranslate(ResourceManager::Instance->GetItemName(itemId, itemLevel));
}

std::shared_ptr<DiscoveryUiConfig> DiscoveryUiConfig::OfChain(int itemId) {
    const auto chain = ResourceManager::Instance->GetItemContainer(itemId);
    // An unknown or empty chain ends here, so the call to back() below has an entry to work on.
    if (!chain || chain->items.empty()) return nullptr;
    auto page = std::make_shared<DiscoveryUiConfig>();
    for (auto& [level, item] : chain->items) {
        auto& entry = page->itemConfigs.emplace_back();
        entry.itemId = itemId;
        entry.itemLevel = level;
        entry.hasNextPointer = true;
    }
    // The loop gives each entry an arrow, and the last one loses it again: three levels end up as
    // true, true, false.
    page->itemConfigs.back().hasNextPointer = false;
    return page;
}

}  // namespace com::brenk::merge_game

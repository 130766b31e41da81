/*
 * Fills the pages of the book and answers which of them can be shown. A page may come from content
 * with its entries left out; completing it takes the levels from the loaded catalogue and spreads
 * the picture sizes. The contents hand out pages after that step, and the search for a chain goes
 * through the same path, so a caller gets pages with entries and sizes in place.
 */
#include "game/board/discovery/DiscoveryUiConfig.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

Picture DiscoveryUiItemConfig::GetRender() const { return ResourceManager::Instance->GetItemRender(itemId, itemLevel); }

std::string DiscoveryUiItemConfig::GetName() const {
    if (!itemName.empty()) return itemName;
    return ResourceManager::Instance->TranslatedName(itemId, itemLevel);
}

std::shared_ptr<DiscoveryUiConfig> DiscoveryUiConfig::OfChain(int itemId) {
    auto page = std::make_shared<DiscoveryUiConfig>();
    page->requidItemContainerItemId = {itemId};
    page->Complete();
    // No entries means that the chain isn't loaded or has no levels.
    return page->itemConfigs.empty() ? nullptr : page;
}

bool DiscoveryUiConfig::IsLoadItems() const {
    return std::ranges::all_of(requidItemContainerItemId,
                               [](int id) { return ResourceManager::Instance->IsItemContainerLoaded(id); });
}

// The pictures grow from level to level.
void DiscoveryUiConfig::Complete() {
    if (itemConfigs.empty() && IsLoadItems()) AddAllLevels();
    // Four entries from 70 to 140 give a step of 17.5, so the sizes are 70, 87.5, 105 and 122.5.
    // An entry with a size of its own keeps it.
    const float step = (max - min) / float(std::max<size_t>(itemConfigs.size(), 1));
    for (size_t i = 0; i < itemConfigs.size(); ++i)
        if (itemConfigs[i].ImageSize == vec2(0)) itemConfigs[i].ImageSize = vec2(min + step * float(i));
}

// The presents grow from level to level, and the last item of a chain has a frame, unless it is the only one.
void DiscoveryUiConfig::AddAllLevels() {
    for (int itemId : requidItemContainerItemId) {
        const size_t first = itemConfigs.size();
        for (auto& [level, item] : ResourceManager::Instance->GetItemContainer(itemId)->items) {
            auto& entry = itemConfigs.emplace_back();
            entry.itemId = itemId;
            entry.itemLevel = level;
            // Level 0 gives 2, level 3 gives 8.
            entry.coin = 2 + 2 * level;
            entry.hasNextPointer = true;
        }
        // A chain without levels added nothing, so back() would be the last entry of the chain
        // before it, or of an empty list.
        if (itemConfigs.size() == first) continue;
        itemConfigs.back().hasNextPointer = false;
        itemConfigs.back().hasFrame = itemConfigs.size() > first + 1;
    }
}

DiscoveryPages DiscoveryContents::PagesOf(DiscoveryTabType tab) const {
    DiscoveryPages pages = tabs.Get(tab);
    // The list is a copy, so the book keeps its unloaded pages for later. The pages themselves are
    // shared, so completing them here lasts.
    std::erase_if(pages, [](auto& page) { return !page->IsLoadItems(); });
    for (auto& page : pages) page->Complete();
    return pages;
}

std::shared_ptr<DiscoveryUiConfig> DiscoveryContents::FindPage(int itemId) const {
    for (auto& [tab, all] : tabs)
        for (auto& page : PagesOf(tab))
            if (Contains(page->requidItemContainerItemId, itemId)) return page;
    return nullptr;
}

}  // namespace com::brenk::merge_game

#include "game/core/catalogue/ItemContainer.h"

#include "engine/data/NamedNumbers.h"

namespace com::brenk::merge_game {

// Content calls chains by their names: { "itemID": "Corn" }.
[[maybe_unused]] static const bool areChainsNamed = NamedNumbers::SetList([]() -> const Json& {
    static const Json kNone;
    constexpr const char* kFile = "assets/PrefabHolder";
    return Content::Has(kFile) ? Content::Read(kFile)["itemIdMappingConfig"]["idMapping"] : kNone;
});

Picture ItemContainer::GetIcon(int level) const {
    const ItemConfig* config = GetItemConfig(level);
    if (!config) return {};
    return config->uiIcon ? config->uiIcon : config->render;
}

int ItemIDMappingConfig::GetIdFromName(std::string_view name) const {
    for (auto& [itemId, container] : idMapping)
        if (container == name) return itemId;
    return -1;
}

bool IDNameMap::Contains(int itemID) const { return engine::Contains(itemIds, itemID); }

void IDNameMap::RemoveDuplicate() {
    std::vector<int> once;
    for (int itemId : itemIds) AddOnce(once, itemId);
    itemIds = std::move(once);
}

}  // namespace com::brenk::merge_game

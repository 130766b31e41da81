/*
 * Answers questions about the item catalogue: the icon of a level, the name for an id and the id
 * for a name, and whether an id is in a category. It also tells NamedNumbers where the names of
 * chains are found.
 */
#include "game/core/catalogue/ItemContainer.h"

#include "engine/data/NamedNumbers.h"
#include "game/core/scenes/SceneManager.h"

namespace com::brenk::merge_game {

// Content calls chains by their names: { "itemID": "Corn" }.
[[maybe_unused]] static const bool areChainsNamed = NamedNumbers::SetList([]() -> const Json& {
    // Static because the lambda returns a reference, which must still hold after the call.
    static const Json kNone;
    constexpr const char* kFile = "assets/PrefabHolder";
    return Content::Has(kFile) ? Content::Read(kFile)["itemIdMappingConfig"]["idMapping"] : kNone;
});

Picture ItemContainer::GetIcon(int level) const {
    const ItemConfig* config = GetItemConfig(level);
    if (!config) return {};
    return config->uiIcon ? config->uiIcon : config->render;
}

std::string ItemIDMappingConfig::GetNameFromId(int itemId) const {
    // Only the current scene's entry counts, and only one step is taken: if it maps 14 to 20, the
    // name of 20 comes back, even if 20 is mapped further.
    for (const auto& [scene, others] : standIns)
        if (const int* other = others.Find(itemId); other && scene == SceneManager::CurrentScene())
            return idMapping.Get(*other);
    return idMapping.Get(itemId);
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

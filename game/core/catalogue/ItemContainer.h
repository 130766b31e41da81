#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One level of a chain: what lies on the board, and how it looks and is called.
struct ItemConfig {
    Template baseItem;
    Picture render;
    Picture uiIcon;              // for the UI, where it should look different
    std::string name;            // a term
    std::optional<int> mergeXp;  // what a merge gives that makes this item; left out: more for each level
    std::optional<int> mergeCoin;
    FIELDS(baseItem, render, uiIcon, name, mergeXp, mergeCoin)
};

// A chain of items: three of a level become one of the next. Levels count from 0; a missing one has nothing.
struct ItemContainer {
    OrderedMap<int, ItemConfig> items;

    const ItemConfig* GetItemConfig(int level) const { return items.Find(level); }
    Template GetItem(int level) const { return items.Get(level).baseItem; }
    Picture GetRender(int level) const { return items.Get(level).render; }
    Picture GetIcon(int level) const;
    std::string GetName(int level) const { return items.Get(level).name; }

    FIELDS(items)
};

// In which container the chain of each item id lies. In some scenes a chain looks and is called like another one.
struct ItemIDMappingConfig {
    OrderedMap<int, std::string> idMapping;
    OrderedMap<std::string, OrderedMap<int, int>> standIns;  // by scene and chain

    std::string GetNameFromId(int itemId) const;     // "" when there is none
    int GetIdFromName(std::string_view name) const;  // -1 when there is none

    FIELDS(idMapping, standIns)
};

// Templates that several features make copies of.
struct OtherPrefabHolder {
    Template bubblePrefab;
    Template eventbubblePrefab;
    std::shared_ptr<ItemIDMappingConfig> itemIdMappingConfig;
    FIELDS(bubblePrefab, eventbubblePrefab, itemIdMappingConfig)
};

// A category of item ids.
struct IDNameMap {
    std::vector<int> itemIds;

    void Add(int itemID) { itemIds.push_back(itemID); }
    bool Contains(int itemID) const;
    void RemoveDuplicate();  // the first of each stays
    std::vector<int>& GetList() { return itemIds; }

    FIELDS(itemIds)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// An item on a page of the book.
struct DiscoveryUiItemConfig {
    int itemId = 0;
    int itemLevel = 0;
    int coin = 0;                 // its present; 0: the usual one
    std::string itemName;         // in place of the catalogue's
    bool hasNextPointer = false;  // an arrow leads to the next one
    bool hasFrame = false;
    bool hasCollectionIcon = false;
    bool hasActoionIcon = false;
    bool hasAxeIcon = false;
    vec2 ImageSize{0};  // of its picture; 0: by its place on the page

    Picture GetRender() const;
    std::string GetName() const;
    int Coins() const { return coin > 0 ? coin : 2; }

    FIELDS(itemId, itemLevel, coin, itemName, hasNextPointer, hasFrame, hasCollectionIcon, hasActoionIcon, hasAxeIcon,
           ImageSize)
};

// A page of the book: a chain, or several that belong together. It is there when all of them are loaded.
struct DiscoveryUiConfig {
    std::string itemName;  // the term of its title; with " line" behind it, what is said of it
    float min = 70;        // how large the pictures are, from the first one to the last
    float max = 140;
    std::vector<int> requidItemContainerItemId;
    std::vector<DiscoveryUiItemConfig> itemConfigs;  // left out: all levels of those chains

    static std::shared_ptr<DiscoveryUiConfig> OfChain(int itemId);  // none when it isn't loaded
    bool IsLoadItems() const;
    void Complete();  // with what content left out

    FIELDS(itemName, min, max, requidItemContainerItemId, itemConfigs)

private:
    void AddAllLevels();
};

enum class DiscoveryTabType {
    Character,
    Building,
    Tree,
    Planter,
    Chest,
    Currency,
    ActiveEventItem,
    MetaCommonItem,
    MetaRareItem,
    MetaEpicItem,
    SeasonalEvent
};

using DiscoveryPages = std::vector<std::shared_ptr<DiscoveryUiConfig>>;

// All pages of a book, by tab. Those that are asked for are ready to be shown; what isn't loaded is left out.
struct DiscoveryContents {
    OrderedMap<DiscoveryTabType, DiscoveryPages> tabs;

    DiscoveryPages PagesOf(DiscoveryTabType tab) const;
    std::shared_ptr<DiscoveryUiConfig> FindPage(int itemId) const;  // may be none

    FIELDS(tabs)
};

}  // namespace com::brenk::merge_game

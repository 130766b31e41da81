#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// An item on a page of the book.
struct DiscoveryUiItemConfig {
    int itemId = 0;
    int itemLevel = 0;
    std::string itemName;         // in place of the catalogue's
    bool hasNextPointer = false;  // an arrow leads to the next one
    bool hasFrame = false;
    bool hasCollectionIcon = false;
    bool hasActoionIcon = false;
    bool hasAxeIcon = false;

    Picture GetRender() const;
    std::string GetName() const;

    FIELDS(itemId, itemLevel, itemName, hasNextPointer, hasFrame, hasCollectionIcon, hasActoionIcon, hasAxeIcon)
};

// A page of the book of discoveries.
struct DiscoveryUiConfig {
    std::vector<DiscoveryUiItemConfig> itemConfigs;

    static std::shared_ptr<DiscoveryUiConfig> OfChain(int itemId);  // all its levels; none when it isn't loaded

    FIELDS(itemConfigs)
};

}  // namespace com::brenk::merge_game

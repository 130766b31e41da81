#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// So many of an item; or a theme, with the item that stands for it.
struct BundleSlotItemConfig {
    std::string name = "Item";
    int itemID = 0;
    int itemLevel = 0;
    int itemAmount = 0;
    FIELDS(name, itemID, itemLevel, itemAmount)
};

// A basket: what is in it, its price in gems, and how often it can be had.
struct BundleSlotConfig {
    bool isFreeClaim = false;
    int limit = 0;
    int costAmount = 0;
    std::vector<BundleSlotItemConfig> slotItemData;
    FIELDS(isFreeClaim, limit, costAmount, slotItemData)
};

// What Grace packs into her baskets: for each theme as many baskets, and for how long they are there.
class ProgressionBundleIAPManager : public Manager<ProgressionBundleIAPManager> {
public:
    const std::vector<BundleSlotItemConfig>& SelectionItemData() const { return selectionItemData; }
    int OfferDuration() const { return (hours * 60 + minutes) * 60 + seconds; }  // in seconds

    // The basket of a theme; one that was left out is empty, and can't be had.
    BundleSlotConfig Basket(int theme, int slot) const;

    FIELDS_OF(Manager<ProgressionBundleIAPManager>, selectionItemData, bundleDataDirectory, hours, minutes, seconds)

private:
    std::vector<BundleSlotItemConfig> selectionItemData;
    std::vector<std::vector<BundleSlotConfig>> bundleDataDirectory;
    int hours = 0, minutes = 0, seconds = 0;
};

}  // namespace com::brenk::merge_game

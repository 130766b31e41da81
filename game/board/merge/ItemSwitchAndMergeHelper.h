#pragma once

#include "game/board/merge/BasePlacementRule.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// What it means to drop an item on a cell.
enum class Drop {
    PlacementRule,              // its kind has a way of its own
    OwnCell,                    // it is put down where it was
    Nothing,                    // it can't be moved
    Delivery,                   // what stands there can't be pushed aside, but may want it
    PutCellBlock,               // there is no place for it
    SameTypeMerge,              // two of a kind
    CrystalBoosterMerge,        // a crystal of the top level goes with anything that can merge
    InstantWorkerBoosterMerge,  // an instant worker of the top level helps whoever needs one
    Switch                      // it takes the cell
};

// Decides what a drop means, and does it. What an item hovers over shows it beforehand.
class ItemSwitchAndMergeHelper : public Manager<ItemSwitchAndMergeHelper> {
public:
    Drop MeaningOf(const BaseCell& pickCell, const BaseCell* dropCell) const;
    void CheckForSwitchOrMerge(BaseCell& pickCell, BaseCell* dropCell);

    // `CheckForSwitchOrMerge` for an item that comes from elsewhere, as out of a bag. False: it can't lie there, and
    // nothing has changed.
    bool CheckForSwitchOrMergeStorage(int itemId, int level, BaseCell* dropCell);

    // Whether what lies on the drop cell merges with the picked item, or wants it. Then it takes a drop on any part
    // of its picture, not on its cell alone.
    bool IsWelcome(BaseCell& pickCell, BaseCell& dropCell) const;

    // Whether the picked item stays where it is dropped, or is used up there: else it flies back.
    bool Takes(const BaseCell& pickCell, const BaseCell* dropCell) const;

    // While an item hovers over its like, the whole group shows it, even if it is too small yet to merge.
    void PlayMergeableItemsAnimation(BaseCell& pickCell, BaseCell& dropCell);
    void PlayMergeableItemsAnimation(int itemId, int level, BaseCell* dropCell);
    void StopMergeableItemsAnimation();

    void AddPlacementRule(int itemId) { placementRules[itemId]; }  // an empty one, unless the item has a rule
    const std::vector<int>& ItemCanNotPlaceOn() const { return itemCanNotPlaceOn; }
    void RegisterOnItemSwitch(CallbackWith<BaseCell*> callback) { onItemPlaceSwitch.Add(std::move(callback)); }
    void DeregisterOnItemSwitch(const CallbackWith<BaseCell*>& callback) { onItemPlaceSwitch.Remove(callback); }
    void OnOnItemSwitch(BaseCell& dropCell) { onItemPlaceSwitch.Raise(&dropCell); }

    FIELDS_OF(Manager<ItemSwitchAndMergeHelper>, placementRules, itemCanNotPlaceOn)

private:
    void PlaceByRule(BaseCell& pickCell, BaseCell* dropCell);
    void SwitchCellItems(BaseCell& pickCell, BaseCell& dropCell);
    void PushAside(BaseItem& item, const BaseCell& from, BaseCell* left = nullptr);
    void GiveTo(BaseItem& to, BaseCell& pickCell);
    void MergeItems(BaseCell& pickCell, BaseCell& dropCell);
    void UseCrystalBooster(BaseCell& pickCell, BaseCell& dropCell);
    void MergeByCrystal(BaseCell& crystalCell, BaseCell& dropCell);
    void UseInstantWorkerBooster(BaseCell& pickCell, BaseCell& dropCell);
    std::vector<Ref<BaseCell>> GroupOf(BaseCell& pickCell, BaseCell& dropCell) const;
    void Preview(bool isMerge, BaseCell* pickCell, BaseCell* dropCell);

    OrderedMap<int, std::shared_ptr<BasePlacementRule>> placementRules;
    std::vector<int> itemCanNotPlaceOn;

    Ref<BaseCell> pickAnimateCell;
    Ref<BaseCell> putAnimatecell;
    std::vector<Ref<BaseCell>> animatedCell;
    Listeners<BaseCell*> onItemPlaceSwitch;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/merge/BaseMergeRule.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Decides what it means that an item was dropped: a merge, a delivery, a booster, a move, or nothing, and then it
// glides back.
class ItemSwitchAndMergeHelper : public Manager<ItemSwitchAndMergeHelper> {
public:
    void CheckForSwitchOrMerge(BaseCell& pickCell, BaseCell* dropCell);

    // While an item hovers over its like: the whole group that would merge shows it.
    void PlayMergeableItemsAnimation(BaseCell& pickCell, BaseCell& dropCell);
    void StopMergeableItemsAnimation();

    void AddPlacementRule(int itemId) { placementRules[itemId]; }  // an empty one, unless the item has a rule
    const std::vector<int>& ItemCanNotPlaceOn() const { return itemCanNotPlaceOn; }
    void RegisterOnItemSwitch(CallbackWith<BaseCell*> callback) { onItemPlaceSwitch.Add(std::move(callback)); }
    void DeregisterOnItemSwitch(const CallbackWith<BaseCell*>& callback) { onItemPlaceSwitch.Remove(callback); }
    void OnOnItemSwitch(BaseCell& dropCell) { onItemPlaceSwitch.Raise(&dropCell); }

    void OnCreated() override;

    FIELDS_OF(Manager<ItemSwitchAndMergeHelper>, placementRules, itemCanNotPlaceOn)

private:
    void PlaceByRule(BasePlacementRule& rule, BaseCell& pickCell, BaseCell* dropCell);
    void CheckForSingleCellItem(BaseCell& pickCell, BaseCell* dropCell);
    void SwitchCellItems(BaseCell& pickCell, BaseCell& dropCell);
    void PushAside(BaseItem& item, const BaseCell& from, BaseCell& fallback);
    void GiveTo(BaseItem& to, BaseCell& pickCell);
    void MergeItems(BaseCell& pickCell, BaseCell& dropCell);
    void UseCrystalBooster(BaseCell& pickCell, BaseCell& dropCell);
    void MergeByCrystal(BaseCell& crystalCell, BaseCell& dropCell);
    void UseInstantWorkerBooster(BaseCell& pickCell, BaseCell& dropCell);
    std::vector<Ref<BaseCell>> GroupOf(BaseCell& pickCell, BaseCell& dropCell) const;

    OrderedMap<int, std::shared_ptr<BasePlacementRule>> placementRules;
    std::vector<int> itemCanNotPlaceOn;
    std::vector<std::unique_ptr<BaseMergeRule>> mergeRules;

    Ref<BaseCell> pickAnimateCell;
    Ref<BaseCell> putAnimatecell;
    std::vector<Ref<BaseCell>> animatedCell;
    Listeners<BaseCell*> onItemPlaceSwitch;
};

}  // namespace com::brenk::merge_game

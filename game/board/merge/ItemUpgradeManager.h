#pragma once

#include "game/board/cells/BaseCell.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// How many new items a merge makes, and how many of the old ones stay.
struct UpgradeSizeStruct {
    int upgradeSize = 0;
    int remainItem = 0;
};

// Merges a group of like items into fewer better ones, and tells everyone who counts merges.
class ItemUpgradeManager : public Manager<ItemUpgradeManager> {
public:
    using Cells = std::vector<Ref<BaseCell>>;

    // Merges the items of these cells, the drop cell first: its item decides what is made. `more` others come from
    // elsewhere than the board. False: the catalogue can't make anything of them.
    bool UpgradeItem(const Cells& cells, BaseCell& dropCell, int more = 0);
    static UpgradeSizeStruct GetUpgradeSize(int count);  // three make one, five make two

    using MergeEvent = CallbackWith<int, int, const Cells&>;  // item id, level, the group
    void RegisterOnItemMerge(MergeEvent callback) { onItemMerge.Add(std::move(callback)); }
    void DeregisterOnItemMerge(const MergeEvent& callback) { onItemMerge.Remove(callback); }
    void OnItemMerge(int itemId, int level, const Cells& cells) { onItemMerge.Raise(itemId, level, cells); }
    void RegisterOnItemUpgrade(MergeEvent callback) { onItemUpgrade.Add(std::move(callback)); }
    void DeregisterOnItemUpgrade(const MergeEvent& callback) { onItemUpgrade.Remove(callback); }
    void OnItemUpgrade(int itemId, int level, const Cells& cells) { onItemUpgrade.Raise(itemId, level, cells); }

    FIELDS_OF(Manager<ItemUpgradeManager>)

private:
    void CreateCharacter(const Cells& cells);
    void CreateUpgradeItems(const Cells& cells, UpgradeSizeStruct size, BaseCell& dropCell);
    Rewards RemoveOldItemFromCell(const Cells& cells, UpgradeSizeStruct size, BaseCell& dropCell);
    void PlaySpawn(BaseCell& cell, BaseCell& dropCell);

    Listeners<int, int, const Cells&> onItemMerge;
    Listeners<int, int, const Cells&> onItemUpgrade;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The landmarks of the second island that the player owns beside those that stand there.
class MetaLandmarkStorageManager : public Manager<MetaLandmarkStorageManager> {
public:
    using Counts = OrderedMap<int, OrderedMap<int, int>>;  // item id → level → how many

    void AddItem(int itemId, int level);
    void RemoveItem(int itemId, int level);
    int GetItemCount(int itemId, int level) const { return data.items.Get(itemId).Get(level); }
    bool HasAny() const;
    const Counts& AllItems() const { return data.items; }  // those of which there are any

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<MetaLandmarkStorageManager>, present)
    OPERATIONS(AddItem)

private:
    struct MetaLandmarkStoragedataConfig {
        Counts items;
        FIELDS(items)
    };

    void SaveData() const;

    RewardConfig present;  // once the lessons are over
    MetaLandmarkStoragedataConfig data;
};

}  // namespace com::brenk::merge_game

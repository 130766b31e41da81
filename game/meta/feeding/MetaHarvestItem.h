#pragma once

#include "game/producers/hints/HarvestView.h"
#include "game/producers/items/GivingItem.h"

namespace com::brenk::merge_game {

// A well of the second island. It fills with dew by itself, and pays for that while somebody is there to see it. After
// its last filling it falls apart into smaller ones.
class MetaHarvestItem : public GivingItem {
public:
    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void OnItemClicked() override;
    Rewards TakeHarvest() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    FIELDS_OF(GivingItem, harvetCount, harvestTimeInSeconds, rewardItemID, minItemSize, maxItemSize, coin, xp,
              removeReward, removeCoin, removeXp, harvestTimerView, sparklingParticles)

private:
    void ShowWaiting() override;
    bool IsSpent() const { return currentHarvestCount <= 0; }
    void PreperReward();
    void GivePendingReward();
    void OnItemReady();
    void Pay();
    void Look();

    int harvetCount = 1;  // fillings; the first one is there at once
    int harvestTimeInSeconds = 0;
    int rewardItemID = -1;
    int minItemSize = 1;  // of a filling: up to but not including the other
    int maxItemSize = 2;
    std::vector<int> coin;  // for each filling that somebody has waited for; later ones pay like the last
    std::vector<int> xp;
    std::shared_ptr<RewardData> removeReward;  // what it falls apart into
    int removeCoin = 0;
    int removeXp = 0;
    Ref<HarvestTimerView> harvestTimerView;
    Ref<GameObject> sparklingParticles;  // while it is full

    int currentHarvestCount = 0;  // fillings that are left
};

}  // namespace com::brenk::merge_game

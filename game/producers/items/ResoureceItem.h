#pragma once

#include "game/producers/hints/HarvestView.h"
#include "game/producers/items/RemovableItem.h"

namespace com::brenk::merge_game {

// One or more harvests that are alike: what each costs and gives. The last one of a source is its removal.
struct SourceItemConfig {
    int times = 1;
    int energy = 0;
    int xp = 0;
    int castleItemDropCount = 0;  // pieces for castles
    int otherItemDropCount = 0;
    FIELDS(times, energy, xp, castleItemDropCount, otherItemDropCount)
};

// Trees, stones and the like: a worker harvests them for energy, again and again, and takes them away at the end. What
// it gives in its whole life is drawn when it is new.
class ResoureceItem : public RemovableItem {
public:
    void OnHarvestButton();

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    bool CanCallHold() const override { return false; }
    bool CanMergeItem() const override;
    void Remember(Memory memory) override;
    void OnItemClicked() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    int WorkSeconds() const override { return removeTimeInSeconds; }

    FIELDS_OF(RemovableItem, harvestConfigs, totalReward, removeReward, instead, removeTimeInSeconds, harvestView)
    OPERATIONS(OnHarvestButton)

protected:
    virtual bool ShowsBarFromTheStart() const { return true; }
    virtual RewardConfig Given(const RewardConfig& reward) const { return reward; }
    void OnTap();
    bool IsBegun() const { return currentCount < int(stages.size()); }

private:
    std::vector<Rewards*> Waiting() override;
    void ShowWaiting() override;
    bool IsUsedUp() const override { return currentCount == 1 && !isCutTreeDone; }
    Rewards& LeftBehind() override;
    void OnRemoved() override { GiveExperience(stages.back().xp); }

    const SourceItemConfig& Stage() const { return stages[stages.size() - size_t(currentCount)]; }
    int LastHarvest() const { return int(stages.size()) - currentCount - 1; }
    Rewards Harvest(int stage) const;
    Rewards Draw(const std::shared_ptr<RewardData>& table) const;
    void PrepareReward();
    void KeepStages();
    void ShowBar();
    void OnHarvestWokerUseSucces();
    void CutTree();
    void GiveReward();

    std::vector<SourceItemConfig> harvestConfigs;
    std::shared_ptr<RewardData> totalReward;
    std::shared_ptr<RewardData> removeReward;
    OrderedMap<int, int> instead;  // chains that it gives in place of those in its tables, which other sources share
    int removeTimeInSeconds = 0;
    Ref<HarvestView> harvestView;

    std::vector<SourceItemConfig> stages;     // each by itself
    int currentCount = 0;                     // of them that are left, with the removal
    OrderedMap<int, Rewards> pendingRewards;  // by the stage that gives them
    bool isCutTreeDone = false;               // rewards wait for a tap
    bool isWorkInProgress = false;
};

// A source that blocks the way and can't be moved. Its bar shows once somebody has begun with it.
class MapStaticBlockerItem : public ResoureceItem {
public:
    bool CanMoveItem() const override { return false; }
    void OnItemClicked() override;

    FIELDS_OF(ResoureceItem)

protected:
    bool ShowsBarFromTheStart() const override { return false; }
    RewardConfig Given(const RewardConfig& reward) const override;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/producers/hints/HarvestView.h"
#include "game/producers/items/GivingItem.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

// One or more turns of a well that are alike.
struct HarvestConfig {
    int times = 1;
    int energy = 0;
    int xp = 0;
    std::shared_ptr<RewardData> reward;
    FIELDS(times, energy, xp, reward)
};

// A well: a worker draws from it for energy until it is empty, and then it needs one for a while to be full again.
class MagicWellItem : public BuiltItem<GivingItem> {
public:
    void OnHarvestButton();

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    bool CanCallHold() const override { return false; }
    bool CanMergeItem() const override;
    void OnItemClicked() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    int WorkSeconds() const override { return coolDownTimeInSecond; }
    bool WaitsForWorker() const override;
    bool MayBegin() override;
    SFXType WorkSound() const override { return SFXType::MainSource; }
    void OnWorkDone(bool isWhileAway) override;
    SaveKeys Keys() const override { return {"EndTime", "IsInstantWorkerUse"}; }

    FIELDS_OF(BuiltItem<GivingItem>, harvestConfigs, coolRebuildEnergy, coolDownTimeInSecond, darkSprite, harvestView,
              harvestFillbar)
    OPERATIONS(OnHarvestButton)

private:
    bool IsEmpty() const { return currentCount <= 0; }
    const HarvestConfig& Turn() const { return turns[turns.size() - size_t(currentCount)]; }
    std::vector<Rewards*> Waiting() override { return {&pendingReward, &next}; }
    void OnHarvest();
    void CutTree();
    void Look();

    std::vector<HarvestConfig> harvestConfigs;
    int coolRebuildEnergy = 0;  // one must have it to fill the well up, and keeps it
    int coolDownTimeInSecond = 0;
    Picture darkSprite;  // when it is empty
    Ref<HarvestView> harvestView;
    Ref<HarvestFillbar> harvestFillbar;

    std::vector<HarvestConfig> turns;  // each by itself
    int currentCount = 0;              // of them that are left
    Rewards next;                      // what the next turn brings; drawn when the player is asked
    bool isWorkInProgress = false;
};

}  // namespace com::brenk::merge_game

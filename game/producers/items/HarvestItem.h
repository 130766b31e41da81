#pragma once

#include "game/producers/hints/HarvestView.h"
#include "game/producers/items/RemovableItem.h"

namespace com::brenk::merge_game {

// One or more harvests of a crop that are alike. The last one is its removal.
struct HarvestItemConfig {
    int times = 1;
    int xp = 0;
    int coin = 0;
    int harvestTimeInSecond = 0;  // how long it grows; the first harvest is there at once
    std::shared_ptr<RewardData> rewardData;
    FIELDS(times, xp, coin, harvestTimeInSecond, rewardData)
};

// A crop: it grows by itself, is harvested a few times, and then withers until a worker takes it away.
class HarvestItem : public RemovableItem {
public:
    bool IsGrowing() const { return harvestTimerView->IsGrowing(); }
    bool IsDeadCrop() const { return pendingReward.empty() && !IsGrowing() && currentHarvestCount >= Harvests(); }

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void OnItemClicked() override;
    Rewards TakeHarvest() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    int WorkSeconds() const override { return harvests.back().harvestTimeInSecond; }
    SaveKeys Keys() const override { return {.endTime = "RemoveEndDate"}; }

    FIELDS_OF(RemovableItem, harvestConfig, normalCropSprite, harvestCropSprite, deadCropSprite, harvestTimerView,
              sparklingParticles, tutorialInfoPopup)

private:
    void ShowWaiting() override;
    bool IsUsedUp() const override { return IsDeadCrop(); }
    Rewards& LeftBehind() override;
    HandingOut How() const override { return {.isMadeReady = false, .sound = SFXType::None}; }
    Doing Removal() const override { return Doing::DigUpCrop; }
    void OnRemoved() override;

    int Harvests() const { return int(harvests.size()) - 1; }
    static bool IsMyTutorialComplete();
    void OnTutorialStepComplete(int id, int step);
    void PrepareReward();
    void OnItemReady();
    void GivePendingReward();
    void PayForHarvest();
    void SetCropRender();

    std::vector<HarvestItemConfig> harvestConfig;
    Picture normalCropSprite;  // while it grows; left out: as the item looks
    Picture harvestCropSprite;
    Picture deadCropSprite;
    Ref<HarvestTimerView> harvestTimerView;
    Ref<GameObject> sparklingParticles;    // while it is ripe
    Ref<BaseItemPopup> tutorialInfoPopup;  // before the player knows what to do with it; may be none

    std::vector<HarvestItemConfig> harvests;  // each by itself
    int currentHarvestCount = 0;              // the one that is drawn next
};

}  // namespace com::brenk::merge_game

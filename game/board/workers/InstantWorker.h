#pragma once

#include "game/board/items/BaseItem.h"
#include "game/board/rewards/RewardData.h"

namespace com::brenk::merge_game {

class BuilderFillbar;
class BuilderTimerView;

// A gnome with a store of working time, who builds at once. What he is dropped on, or what asks for him, is done that
// much sooner; the rest he keeps. Used up, he leaves something behind.
class InstantWorker : public BaseItem {
public:
    int RemainTime() const { return remainTime; }
    void UseWorker(int seconds, BaseCell& itemCell);  // builds what stands there
    void AnimateInstantWorker(BaseItem& target);      // jumps there and back

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void OnItemClicked() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;
    void OnLeave() override;
    void OnDestroyed() override;

    FIELDS_OF(BaseItem, timeInSeconds, rewardData, builderTimerView, builderFillbar)

private:
    void Register();
    void ShowBudget();
    void GiveRemoveReward(BaseCell& itemCell);

    int timeInSeconds = 0;
    int remainTime = 0;
    std::shared_ptr<RewardData> rewardData;
    Ref<BuilderTimerView> builderTimerView;
    Ref<BuilderFillbar> builderFillbar;
};

}  // namespace com::brenk::merge_game

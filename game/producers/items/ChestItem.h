#pragma once

#include "game/producers/items/ChestOpening.h"
#include "game/producers/items/GivingItem.h"

namespace com::brenk::merge_game {

// Holds things and lets them out when it is opened; the last one takes its place. What finds no room waits in it.
class ChestItem : public GivingItem {
public:
    bool IsOpen() const { return isOpen; }
    void OpenChest();

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    bool CanMergeItem() const override { return GivingItem::CanMergeItem() && !isOpen; }
    bool IsItemReadyToGiveAnySystem() const override { return !isOpen; }
    const RewardData* GetRewardData() const override { return rewardData.get(); }
    void Remember(Memory memory) override;
    void OnItemClicked() override;

    FIELDS_OF(GivingItem, rewardData, opening)

protected:
    virtual bool MayOpen() const;
    virtual void Ask();  // the player, before it opens
    void Open();
    virtual HandingOut How() const;
    virtual std::optional<Doing> Opening() const { return Doing::OpenChest; }  // what is reported; none: nothing
    virtual void GiveReward();

private:
    void ShowWaiting() override { pendingRewardView->Show(isOpen ? pendingReward : Rewards()); }

    std::shared_ptr<RewardData> rewardData;
    Ref<ChestOpening> opening;  // may be none
    bool isOpen = false;
};

// A sack with what somebody put into it.
class CropBagItem : public ChestItem {
public:
    FIELDS_OF(ChestItem)

private:
    bool MayOpen() const override { return true; }
    void Ask() override;
    std::optional<Doing> Opening() const override { return Doing::OpenSack; }
};

// The last thing of its chain, with its suitcase packed: if the player lets it go, it flies off and leaves presents.
class TravellerItem : public ChestItem {
public:
    void OnLeave() override;

    FIELDS_OF(ChestItem, balloon)

private:
    void Ask() override;
    std::optional<Doing> Opening() const override { return {}; }

    Template balloon;
};

// A bubble that bursts at a touch.
class MapBubbleItem : public ChestItem {
public:
    FIELDS_OF(ChestItem)

protected:
    bool MayOpen() const override { return true; }
    void Ask() override { Open(); }
    HandingOut How() const override { return {.isMadeReady = false, .last = LastReward::TakesPlace}; }
    std::optional<Doing> Opening() const override { return {}; }
};

// A box of recipes.
class RecipeItem : public MapBubbleItem {
public:
    FIELDS_OF(MapBubbleItem)

private:
    HandingOut How() const override {
        return {.isMadeReady = false, .last = LastReward::TakesPlace, .sound = SFXType::None};
    }
    void GiveReward() override;
};

}  // namespace com::brenk::merge_game

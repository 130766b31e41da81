#pragma once

#include "game/producers/hints/SegmentRow.h"
#include "game/producers/items/GivingItem.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

// An item that is taken away when it has given all: for energy, over a while. What is left behind waits for a tap, and
// the last of it takes the place.
class RemovableItem : public WorkedItem<GivingItem> {
public:
    bool CanMergeItem() const override;
    void Remember(Memory memory) override;

    bool WaitsForWorker() const override;
    bool IsResting() const override { return IsBeingRemoved(); }
    SFXType WorkSound() const override { return SFXType::MainSource; }
    void OnWorkBegin() override;
    void OnWorkDone(bool isWhileAway) override;

    FIELDS_OF(WorkedItem<GivingItem>, harvestFillbar)

protected:
    virtual bool IsUsedUp() const = 0;  // it has given all
    virtual Rewards& LeftBehind() = 0;  // drawn by now
    virtual HandingOut How() const { return {}; }
    virtual Doing Removal() const { return Doing::Dig; }  // as it is reported
    virtual void OnRemoved() {}                           // it has left the board

    bool IsBeingRemoved() const { return work->IsUnderWay(); }
    bool IsRemoved() const { return canRemoveAfter; }  // and waits for the tap
    void OnRemovalTap();                               // asks, offers to finish, or gives what is left behind

    Ref<HarvestFillbar> harvestFillbar;

private:
    bool canRemoveAfter = false;
};

}  // namespace com::brenk::merge_game

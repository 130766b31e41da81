#pragma once

#include "game/board/timers/ItemTicker.h"
#include "game/producers/items/GivingItem.h"

namespace com::brenk::merge_game {

// An item that a worker takes away when it has given all: for energy, over a while. What is left behind waits for a
// tap, and the last of it takes the place.
class RemovableItem : public GivingItem {
public:
    void OnRemoveButton();
    bool CanMergeItem() const override;
    float GetBuilderUseTimeForNotification(TimeSpan threshold) const override;
    void Remember(Memory memory) override;

    FIELDS_OF(GivingItem, removeView, timerTicker)
    OPERATIONS(OnRemoveButton)

protected:
    virtual int RemoveEnergy() const = 0;
    virtual int RemoveSeconds() const = 0;
    virtual const char* RemoveEndKey() const = 0;  // under which its end is saved
    virtual Rewards& LeftBehind() = 0;             // drawn by now
    virtual HandingOut How() const { return {}; }
    virtual void OnRemoveBegin() {}
    virtual void OnRemoved() {}  // it has left the board

    // After a start of the game. Reported again: the worker counts anew for quests and tasks.
    void GoOnWithRemoval(bool isReportedAgain);
    bool IsBeingRemoved() const { return removeEnd.has_value(); }
    bool IsRemoved() const { return canRemoveAfter; }  // and waits for the tap
    void OnRemovalTap();                               // asks, offers to finish, or gives what is left behind

    Ref<RemoveView> removeView;
    Ref<TimerTicker> timerTicker;

private:
    void OnRemoveUseWorkerSuccess();
    void Count();
    void OnRemoveTimeOver();

    std::optional<Countdown> removeEnd;
    bool canRemoveAfter = false;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/bubbles/VisitBubble.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/ui/PresentCards.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/events/timed/train/TreasureTrainBoxConfig.h"

namespace com::brenk::merge_game {

// A wagon, its box, and what the player has to do for that.
class TreasureTrainSlotView : public Component {
public:
    void Init(int newId, const TreasureTrainBoxConfig& newBox, const Picture& wagon);
    void SetView();  // the box is empty, comes next, or is locked still

    const Component& Box() const { return *presents; }

    void OnClaimButtonClick();
    void OnLockButtonClick();

    FIELDS_OF(Component, body, presents, claimButton, claimButtonText, claimedButton, lockButton)
    OPERATIONS(OnClaimButtonClick, OnLockButtonClick)

private:
    int id = 0;
    Ref<Image> body;
    Ref<PresentCards> presents;
    Ref<GameObject> claimButton;
    Ref<Label> claimButtonText;
    Ref<GameObject> claimedButton;
    Ref<GameObject> lockButton;
};

// The treasure train stands behind its window. Each time a box is empty it moves on by a wagon, and with the last one
// it leaves.
class TreasureTrainView : public BaseView {
public:
    void Receive(int id, const UnlockRewardsConfig& amounts, const Rewards& things);  // from that wagon
    void UseSlot();                                                                   // another box is empty

    void OnShowStart() override;
    void OnHideStart() override;
    void OnFrame() override;

    FIELDS_OF(BaseView, timer, visit, train, engine, treasureTrainSlotView, wagons, lastWagon, distance, window)

private:
    int Seen() const;  // wagons at the same time
    float PlaceFor(int box) const;
    Routine Arrive();
    Routine MoveOn();
    Routine RollTo(float place, float seconds, Curve curve);
    void Pose(const std::string& pose);

    Ref<TimerPill> timer;
    Ref<VisitBubble> visit;
    Ref<Rect> window;  // in which it is seen
    Ref<GameObject> train;
    Ref<Animator> engine;
    Template treasureTrainSlotView;
    std::vector<Picture> wagons;  // in turn
    Picture lastWagon;
    float distance = 404;  // from one to the next
    std::vector<Ref<TreasureTrainSlotView>> slots;
    RoutineRun moving;
};

}  // namespace com::brenk::merge_game

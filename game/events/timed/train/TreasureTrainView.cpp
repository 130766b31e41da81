/*
 * Builds the train each time its window opens, rolls it in, and moves it on as its boxes are
 * emptied. What a wagon shows is read from TreasureTrainManager, in Init and again in each
 * SetView; a tap on its claim button only asks the manager for the box. UseSlot then draws the
 * wagons anew and starts MoveOn, which rolls to the next box or out of the window. All rolling
 * goes through the one routine in moving, and OnFrame holds the train in place when none runs.
 */
#include "game/events/timed/train/TreasureTrainView.h"

#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/events/timed/train/TreasureTrainManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(TreasureTrainSlotView)
REGISTER(TreasureTrainView)

// --- A wagon ---

void TreasureTrainSlotView::Init(int newId, const TreasureTrainBoxConfig& newBox, const Picture& wagon) {
    id = newId;
    body->picture = wagon;
    presents->Show(newBox.Amounts(), newBox.rewardData.GetRewards());
    claimButtonText->text = newBox.baseTrainRewardClaimConfig->GetButtonText();
    SetView();
}

void TreasureTrainSlotView::SetView() {
    const bool isEmpty = Ask(&TreasureTrainManager::IsCurrentTrainSlotUse, id);
    // When all are empty the index equals the number of boxes, so no wagon counts as next.
    const bool isNext = id == Ask(&TreasureTrainManager::GetCurrentBoxIndex);
    presents->object.SetActive(!isEmpty);
    claimedButton->SetActive(isEmpty);
    claimButton->SetActive(isNext);
    lockButton->SetActive(!isEmpty && !isNext);
}

void TreasureTrainSlotView::OnClaimButtonClick() { Tell(&TreasureTrainManager::GiveReward, id); }

void TreasureTrainSlotView::OnLockButtonClick() {
    ToastMessageView::Tell(ToastMessageConstant::Claimpreviousrewardtounlock);
}

// --- The train ---

void TreasureTrainView::OnShowStart() {
    BaseView::OnShowStart();
    const TreasureTrainManager& manager = *TreasureTrainManager::Instance;
    timer->ShowUntil(manager.EndTime());
    // The list is emptied before the old wagons are destroyed, so slots never holds one that is
    // gone.
    for (auto& old : std::exchange(slots, {})) old->object.DestroyNow();
    const auto& boxes = manager.CurrentTrain();
    for (size_t id = 0; id < boxes.size(); ++id) {
        auto& wagon =
            treasureTrainSlotView.Copy(train.Get(), {distance * float(id + 1), 0, 0}).Need<TreasureTrainSlotView>();
        // Without any pictures in wagons each wagon gets the last picture, which also keeps the
        // remainder below from dividing by zero. With 3 pictures and 5 boxes the order is 0, 1, 2,
        // 0, last.
        const bool isLast = id + 1 == boxes.size() || wagons.empty();
        wagon.Init(int(id), boxes[id], isLast ? lastWagon : wagons[id % wagons.size()]);
        slots.push_back(wagon);
    }
    // Must follow the loop, because PlaceFor counts the slots.
    moving.Restart(Arrive());
}

// As many wagons as the window has room for beside the engine, which is as long as a wagon.
int TreasureTrainView::Seen() const { return int(window->Size().x / (distance * train->Parent()->LocalScale().x)) - 1; }

// The box that comes next stands behind the engine, or behind an empty one. The last wagons stay together.
float TreasureTrainView::PlaceFor(int box) const {
    // With 7 wagons and 3 seen, box 5 is held at 4, so the train stands at -4 * 404 = -1616. The
    // max keeps the upper bound from falling below 0 when the train is shorter than the window.
    return -distance * float(std::clamp(box, 0, std::max(int(slots.size()) - Seen(), 0)));
}

Routine TreasureTrainView::Arrive() {
    constexpr float kSeconds = 1.6f;
    const float place = PlaceFor(Ask(&TreasureTrainManager::GetCurrentBoxIndex));
    train->SetLocalPosition({place + distance * float(Seen() + 1), 0, 0});
    Sounds::Play("TrainArrives");
    co_await RollTo(place, kSeconds, Ease::OutCubic);
}

Routine TreasureTrainView::RollTo(float place, float seconds, Curve curve) {
    Pose("Run");
    co_await MoveLocalTo(train, vec3(place, 0, 0), seconds).With(curve);
    Pose("Rest");
}

void TreasureTrainView::Pose(const std::string& pose) {
    engine->Play(pose);
    for (auto& wagon : slots) wagon->object.Need<Animator>().Play(pose);
}

// The window may have got another size.
void TreasureTrainView::OnFrame() {
    // After the farewell the train must stay away, so nothing is put back once hiding has begun.
    if (!moving.IsRunning() && !HideCalled())
        train->SetLocalPosition({PlaceFor(Ask(&TreasureTrainManager::GetCurrentBoxIndex)), 0, 0});
}

// --- Its boxes ---

void TreasureTrainView::Receive(int id, const UnlockRewardsConfig& amounts, const Rewards& things) {
    // With the window closed, or without such a wagon, the things start from the view itself.
    const Component& from = IsActive() && id < int(slots.size()) ? slots[size_t(id)]->Box() : *this;
    Give(amounts, from);
    visit->Add(things, from);
}

void TreasureTrainView::UseSlot() {
    // Nothing is lost here: OnShowStart makes all wagons from the manager's state.
    if (!IsActive()) return;
    for (auto& wagon : slots) wagon->SetView();
    moving.Restart(MoveOn());
}

Routine TreasureTrainView::MoveOn() {
    constexpr float kSecondsToLook = 0.6f, kStep = 0.9f, kFarewell = 1.8f;
    static const Curve kGently({{0, 0, 0}, {1, 1, 0}});
    co_await Seconds(kSecondsToLook);
    if (!Ask(&TreasureTrainManager::IsAllRewardClaim)) {
        const float place = PlaceFor(Ask(&TreasureTrainManager::GetCurrentBoxIndex));
        // Near the end several boxes share one place, and then the train stands still. Comparing
        // with where it really is also finishes an arrival that a claim cut short.
        if (place != train->LocalPosition().x) co_await RollTo(place, kStep, kGently);
        co_return;
    }
    Sounds::Play("TrainLeaves");
    // The last wagon is slots.size() lengths behind the engine, so it ends two lengths left of
    // where the engine rests.
    co_await RollTo(-distance * float(slots.size() + 2), kFarewell, Ease::InCubic);
    Hide();
}

void TreasureTrainView::OnHideStart() {
    BaseView::OnHideStart();
    visit->Leave();
}

}  // namespace com::brenk::merge_game

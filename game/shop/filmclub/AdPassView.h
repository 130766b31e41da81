#pragma once

#include "game/board/bubbles/VisitBubble.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"
#include "game/shop/filmclub/AdPassManager.h"

namespace com::brenk::merge_game {

class TimerPill;

// A present of the film club, with what it takes; once that is done, with a button to claim it.
class AdPassSlotView : public Component {
public:
    void Show(const std::shared_ptr<BaseAdPassTask>& newTask);
    void OnTaskButtonClick();
    void OnClaimButtonClick();

    FIELDS_OF(Component, itemImage, amountText, countText, findButton, findButtonText, priceButton, claimButton, tick)
    OPERATIONS(OnTaskButtonClick, OnClaimButtonClick)

private:
    Ref<Image> itemImage;
    Ref<Label> amountText, countText;
    Ref<GameObject> findButton;
    Ref<Label> findButtonText;
    Ref<PriceButton> priceButton;  // in its place where a step has a price
    Ref<GameObject> claimButton;
    Ref<GameObject> tick;
    std::shared_ptr<BaseAdPassTask> task;
};

// The presents of the film club, and how long until there are others.
class AdPassView : public BaseView {
public:
    void ShowTasks();
    void Receive(const BaseAdPassTask& task, const Component& from);  // its present
    void LeaveWithPresent();

    void Show(Callback action = {}, bool isForceShow = false) override;
    void OnShowStart() override;
    void OnHideStart() override;
    int PresentCount() const override;

    FIELDS_OF(BaseView, slots, timer, visit)

private:
    Ref<ScrollList> slots;
    Ref<TimerPill> timer;
    Ref<VisitBubble> visit;
    DelayedCall leave;
};

// Stands on a button that leads to the film club, and hides it while the club is closed.
class AdPassSign : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component)

private:
    void Look(int = 0) { object.SetActive(AdPassManager::IsAdPassAvailabel()); }
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/goals/daily/BaseTask.h"
#include "game/presentation/effects/ClaimedOnce.h"
#include "game/presentation/inplace/ScaleWithCurve.h"

namespace com::brenk::merge_game {

// One task: how far it is, what it pays, and a way to go on with it.
class DailyTaskItemView : public Component, public ClaimedOnce {
public:
    void SetView(const DailyTask& task);
    void BlinkTask();
    void HighlightTask();

    bool DoesPresentWait() const override { return baseTask->DoesRewardWait(); }
    bool IsClaimReward() const { return baseTask->IsClaimReward(); }

    void OnFindButtonClick();
    void OnClaimButtonClick();

    FIELDS_OF(Component, findButton, claimButton, rewardImage, lableText, countText, bar, taskRewardTextParam,
              doneLable, graySloatImage, greenBackgroundImage, rewardImageBackgroundRays, blinkingGlow)
    OPERATIONS(OnFindButtonClick, OnClaimButtonClick)

private:
    UnlockRewardsConfig Present() const override { return baseTask->reward; }
    void RememberClaim() override { baseTask->RememberClaim(); }

    Ref<GameObject> findButton;
    Ref<GameObject> claimButton;
    Ref<Image> rewardImage;  // what the task is about
    Ref<Label> lableText;
    Ref<Label> countText;
    Ref<Image> bar;
    Ref<Label> taskRewardTextParam;
    Ref<GameObject> doneLable;
    Ref<GameObject> graySloatImage;
    Ref<GameObject> greenBackgroundImage;
    Ref<GameObject> rewardImageBackgroundRays;
    Ref<GameObject> blinkingGlow;
    DailyTask baseTask;
};

// One of the days in a row, with its present. That of today can be taken when all is done.
class DailyTaskProgressSlot : public Component {
public:
    void SetLayout(int day, const RewardConfig& reward);
    void OnItemClick();

    FIELDS_OF(Component, itemImage, claimRewardButton, todayRibbonImage, todayBackgroundImage, rightIcon,
              itemBackgroundFx, dayTextParam, ItemAnimation, BorderAnimation)
    OPERATIONS(OnItemClick)

private:
    void Pulse(bool isOn);

    Ref<Image> itemImage;
    Ref<GameObject> claimRewardButton;
    Ref<GameObject> todayRibbonImage;
    Ref<GameObject> todayBackgroundImage;
    Ref<GameObject> rightIcon;
    Ref<GameObject> itemBackgroundFx;
    Ref<LocalizedLabel> dayTextParam;
    Ref<ScaleWithCurve> ItemAnimation;
    Ref<ScaleWithCurve> BorderAnimation;
    DelayedCall pulse;
};

// What there is to do today, and what it brings. Who closes it when all is done takes the present of the day along.
class DailyTaskView : public BaseView {
public:
    void InitView();                             // there are other tasks
    void ShowNewTasks();                         // the same at the beginning of a day
    void SetTasksView(bool isSetAsLastSibling);  // true: what can be claimed comes first, and what was claimed last
    void SetTimer(TimeSpan left);
    void SetScrollToTop();
    void ShowWhatIsLeft();  // to be claimed, or else to be done
    void HighlightFirstTask();

    void OnInfoButtonClick();

    void OnShowStart() override;
    void OnHideStart() override;
    int PresentCount() const override;
    int NewsCount() const override { return areNew ? int(taskItemViews.size()) : 0; }

    FIELDS_OF(BaseView, scrollView, allTaskFinishView, reserTimerRect, timerTextParam, newTaskTimerText,
              dailyTaskProgressSlot)
    OPERATIONS(OnInfoButtonClick)

private:
    void SetSlots();
    void SortRows();
    void ScrollTo(float height);

    Ref<ScrollList> scrollView;
    Ref<GameObject> allTaskFinishView;  // in place of the list when there is nothing left to do
    Ref<GameObject> reserTimerRect;
    Ref<Label> timerTextParam;
    Ref<Label> newTaskTimerText;
    std::vector<Ref<DailyTaskProgressSlot>> dailyTaskProgressSlot;
    std::vector<Ref<DailyTaskItemView>> taskItemViews;  // in the order of the tasks
    Tween scrolling;
    bool areNew = false;  // nobody has looked at them yet
};

}  // namespace com::brenk::merge_game

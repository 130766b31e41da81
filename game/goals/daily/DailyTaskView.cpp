/*
 * Draws the list of daily tasks, the row of day presents and the reset timer, and passes clicks on
 * to DailyTaskManager. InitView builds one row for each current task, and SetTasksView then fills
 * the rows by index, so the rows have to be rebuilt when a new set of tasks begins. While the view
 * is inactive SetTasksView does nothing, and OnShowStart catches up on it. A claim goes from a row
 * to the manager, then to the view, which redraws and scrolls to what is left.
 */
#include "game/goals/daily/DailyTaskView.h"

#include "game/core/popups/InfoView.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/text/Extension.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/daily/DailyTaskManager.h"

namespace com::brenk::merge_game {

REGISTER(DailyTaskView)
REGISTER(DailyTaskItemView)
REGISTER(DailyTaskProgressSlot)

namespace {

// Pops only on the step from off to on. Refreshes come often, and one that leaves the object on
// must not start the animation again, so the old state is read before SetActive changes it.
void SwitchWithPop(GameObject& thing, bool isOn) {
    const bool isNew = isOn && !thing.IsActive();
    thing.SetActive(isOn);
    if (!isNew) return;
    thing.SetLocalScale(vec3(0.6f));
    ScaleTo(thing, 1, 0.25f).With(Ease::OutCubic);
}

}  // namespace

// --- A task ---

void DailyTaskItemView::SetView(const DailyTask& task) {
    // This comes first, since DoesPresentWait and IsClaimReward below read baseTask.
    baseTask = task;
    blinkingGlow->SetActive(false);
    rewardImage->picture = task->iconImage;
    lableText->text = MergeLocalization::GetTranslate(task->lableStringText);
    taskRewardTextParam->text = task->GetRewardString();
    countText->text = Text(task->CurrentCount(), "/", task->totalCount);
    // 3 of 4 fills the bar to 0.75, and 5 of 4 is cut to 1. A total of 0 shows a full bar and
    // avoids the division.
    bar->fillAmount = task->totalCount > 0 ? Clamp01(float(task->CurrentCount()) / float(task->totalCount)) : 1;

    const bool canClaim = DoesPresentWait();
    claimButton->SetActive(canClaim);
    greenBackgroundImage->SetActive(canClaim);
    rewardImageBackgroundRays->SetActive(canClaim);
    findButton->SetActive(!task->IsFinishTask() && !IsClaimReward() && !task->findActions.empty());
    SwitchWithPop(*doneLable, IsClaimReward());
    graySloatImage->SetActive(IsClaimReward());
}

void DailyTaskItemView::BlinkTask() {
    // Switching it off first gives a fresh activation even when the glow is still on from an
    // earlier blink.
    blinkingGlow->SetActive(false);
    blinkingGlow->SetActive(true);
}

void DailyTaskItemView::HighlightTask() { PunchScale(this, vec3(0.05f), 0.5f, 1).Loop(3); }

void DailyTaskItemView::OnFindButtonClick() { ShowWay(baseTask->findActions); }

void DailyTaskItemView::OnClaimButtonClick() {
    // When Claim returns false, neither the manager nor the list hears of the click.
    if (!Claim(*taskRewardTextParam)) return;
    Tell(&DailyTaskManager::OnRewardClaim, *baseTask);
    auto& all = object.NeedAbove<DailyTaskView>();
    // With false the rows keep their places, so the claimed one doesn't jump to the end right
    // after the click; the list scrolls to the next one instead.
    all.SetTasksView(false);
    all.ShowWhatIsLeft();
}

// --- A day ---

void DailyTaskProgressSlot::SetLayout(int day, const RewardConfig& reward) {
    const auto& tasks = *DailyTaskManager::Instance;
    const int today = tasks.CurrentProgressIndex();
    // If today is 2, days 0 and 1 are given, day 2 is offered until its present has been handed
    // out, and day 3 is neither.
    const bool isToday = day == today, isGiven = day < today || (isToday && tasks.IsGiveTodayReward());
    const bool isOffered = isToday && !isGiven;
    itemImage->picture = reward.GetRewardSprite();
    itemImage->color = day < today ? Color{0.6f, 0.6f, 0.6f, 1} : Color::White;
    dayTextParam->SetTerm(isToday ? LocalizationKeyConstant::Today : "Day With DayNumber");
    // Days count from 0 inside and from 1 on the label, so day 0 reads 1.
    dayTextParam->SetParameter(0, Text(day + 1));
    dayTextParam->object.SetActive(!isOffered);
    todayRibbonImage->SetActive(isOffered);
    todayBackgroundImage->SetActive(isOffered);
    itemBackgroundFx->SetActive(isOffered);
    rightIcon->SetActive(isGiven);
    // Being offered isn't enough for the button: the rewards of all tasks must have been claimed
    // too.
    const bool canClaim = isOffered && tasks.IsAllRewardClaim();
    claimRewardButton->SetActive(canClaim);
    Pulse(canClaim);
}

void DailyTaskProgressSlot::Pulse(bool isOn) {
    // A start that is still waiting from an earlier call would otherwise set the animations going
    // after they were switched off here.
    pulse.Cancel();
    for (const auto& animation : {ItemAnimation, BorderAnimation}) {
        animation->StopAnimation();
        // Back to full size, whatever size the pulse had reached when it was stopped.
        animation->object.SetLocalScale(vec3(1));
    }
    if (!isOn) return;
    pulse = Delay(0.3f, {this, [this] {
                             ItemAnimation->StartAnimation();
                             BorderAnimation->StartAnimation();
                         }});
}

void DailyTaskProgressSlot::OnItemClick() {
    // OnHideStart sends the manager the same message, so one click can lead to two of them.
    Tell(&DailyTaskManager::GiveAllTaskFinishReward);
    GameplayUIManager::Instance->HideView<DailyTaskView>();
}

// --- All of them ---

void DailyTaskView::InitView() {
    // Both are emptied together, because taskItemViews refers to rows that live in the list.
    scrollView->Clear();
    taskItemViews.clear();
    for (size_t i = 0; i < DailyTaskManager::Instance->CurrentTasks().size(); ++i)
        taskItemViews.push_back(scrollView->Add<DailyTaskItemView>());
    for (const auto& row : taskItemViews)
        if (viewAnimation) viewAnimation->AddToObjectAfterAnimate(row->object);
    SetTasksView(true);
}

void DailyTaskView::ShowNewTasks() {
    InitView();
    // Tasks that arrive while the view is open are seen at once and are no news. Otherwise
    // NewsCount reports them until OnShowStart clears the flag.
    areNew = !IsActive();
}

int DailyTaskView::PresentCount() const {
    const auto* tasks = DailyTaskManager::Instance.Get();
    // Counts the manager's tasks and not the rows, so the number is right even before the view has
    // been opened.
    return tasks ? int(std::ranges::count_if(tasks->CurrentTasks(), &BaseTask::DoesRewardWait)) : 0;
}

void DailyTaskView::SetTasksView(bool isSetAsLastSibling) {
    if (!IsActive()) return;  // it looks again when it opens
    const auto& tasks = *DailyTaskManager::Instance;
    // The slots come before the early return below: it is just when all is done that today's slot
    // can get its claim button.
    SetSlots();
    const bool isAllDone = tasks.IsAllRewardClaim();
    scrollView->object.SetActive(!isAllDone);
    reserTimerRect->SetActive(!isAllDone);
    SwitchWithPop(*allTaskFinishView, isAllDone);
    if (isAllDone) return;
    // Row i shows task i by its place in taskItemViews, not by its place on screen, which SortRows
    // changes. There must be no more rows than tasks.
    for (size_t i = 0; i < taskItemViews.size(); ++i) taskItemViews[i]->SetView(tasks.CurrentTasks()[i]);
    if (isSetAsLastSibling) SortRows();
}

// Moves rows one by one, so of several that can be claimed the last ends up on top. From A, B, C,
// D with A claimed and B and C waiting, the screen shows C, B, D, A. Only the children of the list
// move; taskItemViews keeps the order of the tasks.
void DailyTaskView::SortRows() {
    for (const auto& row : taskItemViews) {
        if (row->DoesPresentWait()) row->object.SetAsFirstSibling();
        if (row->IsClaimReward()) row->object.SetAsLastSibling();
    }
    // The children are read after sorting, so the rows reach the animation in their new order.
    for (GameObject* row : scrollView->content->object.Children())
        if (viewAnimation) viewAnimation->AddNewObjectToObjectAfterAnimate(*row);
}

void DailyTaskView::SetSlots() {
    const Rewards& presents = DailyTaskManager::Instance->ProgressRewards();
    // With 7 slots and 5 presents, slots 5 and 6 are hidden. Presents beyond the last slot aren't
    // shown.
    for (size_t day = 0; day < dailyTaskProgressSlot.size(); ++day) {
        const auto& slot = dailyTaskProgressSlot[day];
        slot->object.SetActive(day < presents.size());
        if (day < presents.size()) slot->SetLayout(int(day), presents[day]);
    }
}

void DailyTaskView::SetTimer(TimeSpan left) {
    const std::string text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
    timerTextParam->text = text;
    newTaskTimerText->text = text;
}

void DailyTaskView::ScrollTo(float height) {
    // Two tweens at once would pull the list to different places.
    scrolling.Kill();
    scrolling = ChangeTo(scrollView, &ScrollView::Position, &ScrollView::SetPosition, vec2(0, height), 0.3f);
}

void DailyTaskView::ShowWhatIsLeft() {
    const Rect &list = *scrollView->content, &window = *scrollView->viewport;
    // These are in the order on screen, so the topmost fitting row wins.
    const auto rows = list.object.Children();
    const auto task = [](GameObject * row) -> auto& { return row->Need<DailyTaskItemView>(); };
    auto next = std::ranges::find_if(rows, [&](auto* row) { return task(row).DoesPresentWait(); });
    if (next == rows.end()) next = std::ranges::find_if(rows, [&](auto* row) { return !task(row).IsClaimReward(); });
    const float hidden = list.Size().y - window.Size().y;
    if (next == rows.end() || hidden <= 0) return;

    const Rect& row = *Rect::Of(**next);
    // The distance from the top edge of the list down to the middle of the row. It goes through
    // world space because the row's rectangle is in the row's own coordinates.
    const float middle =
        list.Max().y - list.object.ToLocal(row.object.ToWorld(vec3((row.Min() + row.Max()) / 2.f, 0))).y;
    // Position 1 is the top of the list and 0 the bottom. With a list of 1000 and a window of 400,
    // hidden is 600, and position 0.5 shows 300 to 700. A row of height 100 at 150 lies above
    // that, so the list scrolls to 1 - 150 / 600 = 0.75, which puts the row at the window's upper
    // edge. For a row at 700 the clamp stops at 0, the end of the list.
    const float top = middle - row.Size().y / 2, seen = (1 - scrollView->Position().y) * hidden;
    const bool isSeen = top >= seen && top + row.Size().y <= seen + window.Size().y;
    if (!isSeen) ScrollTo(1 - Clamp01(top / hidden));
}

void DailyTaskView::SetScrollToTop() {
    ScrollTo(1);
    // Searches in the order of the tasks, and a finished task whose reward still waits counts as
    // well.
    const auto next = std::ranges::find_if(taskItemViews, [](auto& row) { return !row->IsClaimReward(); });
    if (next != taskItemViews.end()) (*next)->BlinkTask();
}

void DailyTaskView::HighlightFirstTask() {
    if (!taskItemViews.empty()) taskItemViews.front()->HighlightTask();
}

void DailyTaskView::OnInfoButtonClick() {
    if (auto* info = GameplayUIManager::Find<InfoView>())
        info->Show("Info", "Complete all Daily Task for a bonus that increases every day!", true);
}

void DailyTaskView::OnShowStart() {
    BaseView::OnShowStart();
    areNew = false;
    SetTasksView(true);
    // Set directly and not through ScrollTo, so the list opens at its top without a visible ride.
    scrollView->SetPosition({0, 1});
}

void DailyTaskView::OnHideStart() {
    BaseView::OnHideStart();
    scrolling.Kill();
    Tell(&DailyTaskManager::GiveAllTaskFinishReward);
}

namespace {

// Shows the first task of the day that is still to be done.
class CompleteAllTask : public FindAction {
public:
    bool FindTask() override {
        if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->SetScrollToTop();
        // The answer is true even when there was no view to scroll.
        return true;
    }
    FIELDS_OF(FindAction)
};
REGISTER_KIND(CompleteAllTask, FindAction)

}  // namespace

}  // namespace com::brenk::merge_game

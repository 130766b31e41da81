/*
 * Shows the film club's tasks as slots, hands over claimed presents and hides the sign while the
 * club is closed. ShowTasks clears the list and builds all slots anew from AdPassManager, so
 * progress is never kept in the view. A click on the claim button goes from the slot to
 * AdPassManager::Claim, which calls back into Receive; LeaveWithPresent then redraws the slots and
 * closes the window after a short delay.
 */
#include "game/shop/filmclub/AdPassView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/ui/TimerPill.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(AdPassView)
REGISTER(AdPassSlotView)
REGISTER(AdPassSign)

void AdPassSlotView::Show(const std::shared_ptr<BaseAdPassTask>& newTask) {
    task = newTask;
    itemImage->picture =
        ResourceManager::Instance->GetItemRender(task->itemIdandLevel.itemId, task->itemIdandLevel.level);
    amountText->text = task->itemAmount > 1 ? Text("×", task->itemAmount) : "";
    countText->text = Text(task->progress.CurrentCount, "/", task->totalCount);
    const auto [currency, price] = task->GetPurchaseAmount();
    findButtonText->text = task->SetFindButtonText();
    // At 1/3 either the find button or, if it has no text, the price button is shown. At 3/3 both
    // are gone and the claim button appears, until the tick replaces it.
    findButton->SetActive(!task->IsFinishedTask() && !findButtonText->text.empty());
    priceButton->object.SetActive(!task->IsFinishedTask() && findButtonText->text.empty());
    priceButton->Ask(currency, price);
    claimButton->SetActive(task->DoesPresentWait());
    tick->SetActive(task->progress.IsClaimedReward);
}

void AdPassSlotView::OnTaskButtonClick() {
    // A finished task must not start another video or payment.
    if (!task->IsFinishedTask()) task->OnFindButtonClick();
}

void AdPassSlotView::OnClaimButtonClick() {
    // Claim has to come first: LeaveWithPresent clears the list this slot stands in, and itemImage
    // is still needed as the place the present comes from.
    Tell(&AdPassManager::Claim, *task, *itemImage);
    object.NeedAbove<AdPassView>().LeaveWithPresent();
}

void AdPassView::ShowTasks() {
    if (!IsActive()) return;  // it looks again when it opens
    slots->Clear();
    timer->ShowUntil(AdPassManager::Instance->Renewal());
    for (const auto& task : AdPassManager::Instance->CurrentTasks()) slots->Add<AdPassSlotView>().Show(task);
}

void AdPassView::Receive(const BaseAdPassTask& task, const Component& from) {
    const RewardConfig thing{task.itemIdandLevel.itemId, task.itemIdandLevel.level};
    // A currency is given as one amount, while things are listed one by one: an itemAmount of 3
    // becomes three equal entries.
    if (task.adPassRewardType)
        Give(*task.adPassRewardType, task.itemAmount, from);
    else
        visit->Add(Rewards(size_t(task.itemAmount), thing), from);
}

void AdPassView::LeaveWithPresent() {
    constexpr float kUntilInBubble = 0.9f;
    ShowTasks();
    leave = Delay(kUntilInBubble, {this, &AdPassView::Hide});
}

void AdPassView::Show(Callback action, bool isForceShow) {
    if (!AdPassManager::IsAdPassAvailabel()) return ToastMessageView::Tell(ToastMessageConstant::AdNotAvailable);
    BaseView::Show(std::move(action), isForceShow);
}

void AdPassView::OnShowStart() {
    BaseView::OnShowStart();
    ShowTasks();
}

void AdPassView::OnHideStart() {
    BaseView::OnHideStart();
    // If the window is closed before the delay is up, the pending Hide must go, or it could close
    // the window after it was opened again.
    leave.Cancel();
    visit->Leave();
}

int AdPassView::PresentCount() const {
    const auto* club = AdPassManager::Instance.Get();
    // Without a manager there is nothing to count, so the answer is 0.
    return club ? int(std::ranges::count_if(club->CurrentTasks(), &BaseAdPassTask::CanBeHadForNothing)) : 0;
}

void AdPassSign::OnStarted() {
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &AdPassSign::Look});
    Look();
}

}  // namespace com::brenk::merge_game

#include "game/core/views/BaseView.h"

#include "game/core/ui/EventSystemHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/pixies/Pixi.h"

namespace com::brenk::merge_game {

// --- Opening ---

void BaseView::Show(Callback action, bool isForceShow) {
    if (!AddToQueue(action, isForceShow) || ShowCalled()) return;
    action();
    EventSystemHelper::SetIntractable(false);
    Open();
}

void BaseView::ShowView() {
    if (!ShowCalled()) Open();
}

// Tells whether the view may open now. One that manages the queue stands in it either way.
bool BaseView::AddToQueue(const Callback& action, bool isForceShow) {
    if (!manageQueue || isForceShow) return true;
    queueView.push_back({this, action});
    return !GameplayUIManager::StopUIInteraction() && queueView.size() == 1 && openView.empty();
}

void BaseView::Open() {
    openView.push_back(this);
    if (blockRayCast) blockView.push_back(this);
    object.SetActive(true);
    OnShowStart();
    if (!viewAnimation) return OnShowComplete();
    isAnimationInProgress = true;
    viewAnimation->ShowAnimation({this, &BaseView::OnShowComplete});
}

void BaseView::OnShowComplete() {
    isAnimationInProgress = false;
    canShow = false;
    canHide = true;
    OnViewShowDone();
    EventSystemHelper::SetIntractable(true);
    if (auto* analytics = AnalyticsEventManager::Instance.Get()) analytics->LogEvent_ViewOpen(Class().name);
}

// --- Closing ---

void BaseView::Hide() {
    if (HideCalled()) return;
    LeaveOpenViews();
    EventSystemHelper::SetIntractable(false);
    OnHideStart();
    if (!viewAnimation) return OnHideComplete();
    isAnimationInProgress = true;
    viewAnimation->HideAnimation({this, &BaseView::OnHideComplete});
}

void BaseView::OnHideComplete() {
    canShow = true;
    canHide = false;
    isAnimationInProgress = false;
    object.SetActive(false);
    EventSystemHelper::SetIntractable(true);
    OnViewHideDone();
    if (auto* analytics = AnalyticsEventManager::Instance.Get()) analytics->LogEvent_ViewClose(Class().name);
    ShowNextPendingView();
    onViewHide.Raise(this);
}

void BaseView::LeaveOpenViews() {
    std::erase(openView, Ref(this));
    std::erase(blockView, Ref(this));
}

// The entry of an open view stays at the head of the queue until that view closes.
void BaseView::ShowNextPendingView() {
    if (queueView.empty()) return;
    if (!openView.empty()) {
        // Something else is open still. Its own entry must go all the same, or the view would open once more.
        if (manageQueue && queueView.front().view == this) queueView.erase(queueView.begin());
        return;
    }
    if (manageQueue) queueView.erase(queueView.begin());
    ShowHead();
}

void BaseView::ShowPendingViewOnInterActionStart() {
    if (openView.empty()) ShowHead();
}

void BaseView::ShowHead() {
    if (queueView.empty()) return;
    const QueueViewConfig head = queueView.front();
    head.action();
    if (head.view) head.view->ShowView();
}

// Someone switched the view off, or an object above it, without asking it to hide: it is closed, and no animation will
// call back any more.
void BaseView::OnDeactivated() {
    if (!isAnimationInProgress) return;
    isAnimationInProgress = false;
    LeaveOpenViews();
    canShow = true;
    canHide = false;
    EventSystemHelper::SetIntractable(true);
}

void BaseView::OnDestroyed() {
    LeaveOpenViews();
    std::erase_if(queueView, [this](const QueueViewConfig& waiting) { return waiting.view == this; });
}

void BaseView::OnBackgroundClick() {
    auto* tutorial = TutorialManager::Instance.Get();
    if (!tutorial || tutorial->isTutorialPlayed) Hide();
}

void BaseView::OnShowStart() { Pixi::isViewOpen = true; }

void BaseView::OnHideStart() {
    if (openView.empty()) Pixi::isViewOpen = false;
}

// --- Registration ---

void BaseView::Init() {
    canHide = object.IsActive();
    canShow = !canHide;
}

void BaseView::MapSubViews() {
    if (!hasSubview) return;
    for (auto& subView : subViews)
        if (subView) mapViews.Add(*subView);
}

void BaseView::HideAllSubView() {
    for (size_t i = 0; i < subViews.size(); ++i)
        if (subViews[i]) subViews[i]->Hide();
}

void BaseView::ForgetOpenViews() {
    openView.clear();
    blockView.clear();
    queueView.clear();
}

void BaseView::ResetViews() {
    ForgetOpenViews();
    onViewHide.Clear();
}

}  // namespace com::brenk::merge_game

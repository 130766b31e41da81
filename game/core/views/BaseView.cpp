#include "game/core/views/BaseView.h"

#include "game/core/scenes/LoadingView.h"
#include "game/core/ui/EventSystemHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

namespace {

bool IsBeingDestroyed(const GameObject& object) {
    for (const GameObject* at = &object; at; at = at->Parent())
        if (at->IsDying()) return true;
    return false;
}

}  // namespace

// --- Opening ---

void BaseView::Show(Callback action, bool isForceShow) {
    if (IsCovered()) return coveredView.push_back({this, std::move(action), isForceShow});
    if (!AddToQueue(action, isForceShow) || ShowCalled()) return;
    action();
    EventSystemHelper::SetIntractable(false);
    Open();
}

void BaseView::ShowView() {
    if (!ShowCalled()) Open();
}

// The windows of the boot scene lie over the loading view, all others under it.
bool BaseView::IsCovered() const { return LoadingView::CoversAll() && !GlobalUIManager::Instance->Has(*this); }

// Views that manage the queue come a moment later, so that the player sees the island first.
void BaseView::ShowCoveredViews() {
    constexpr float kSecondsToArrive = 1.5f;
    if (!coveredView.empty()) GameplayUIManager::LetSee(kSecondsToArrive);
    for (const QueueViewConfig& one : std::exchange(coveredView, {}))
        if (one.view) one.view->Show(one.action, one.isForceShow);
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
    BeginAnimation();
    RunHook(&BaseView::OnShowStart);
    if (viewAnimation)
        viewAnimation->ShowAnimation({this, &BaseView::OnShowComplete});
    else
        OnShowComplete();
}

// The animation calls back at its end, and also when the view is switched off. `IsSwitchedOff` knows by `wasSeen` that
// this is no arrival, and leaves the view to `OnDeactivated`.
void BaseView::BeginAnimation() {
    isAnimationInProgress = true;
    wasSeen = object.IsActiveInHierarchy();
}

void BaseView::OnShowComplete() {
    if (!isAnimationInProgress || IsSwitchedOff()) return;
    isAnimationInProgress = false;
    canShow = false;
    canHide = true;
    RunHook(&BaseView::OnViewShowDone);
    EventSystemHelper::SetIntractable(true);
    countView(Class().name, true);
}

bool BaseView::IsAwaited() const {
    const auto isThis = [this](const QueueViewConfig& waiting) { return waiting.view == this; };
    return IsActive() || std::ranges::any_of(queueView, isThis) || std::ranges::any_of(coveredView, isThis);
}

// --- Closing ---

void BaseView::Hide() {
    std::erase_if(coveredView, [this](auto& waiting) { return waiting.view == this; });
    if (HideCalled()) return;
    LeaveOpenViews();
    EventSystemHelper::SetIntractable(false);
    BeginAnimation();
    RunHook(&BaseView::OnHideStart);
    if (isAnythingFlying()) GameplayUIManager::LetSee(0);  // the next window waits for what this one gave
    if (viewAnimation)
        viewAnimation->HideAnimation({this, &BaseView::OnHideComplete});
    else
        OnHideComplete();
}

void BaseView::OnHideComplete() {
    if (!isAnimationInProgress || IsSwitchedOff()) return;
    canShow = true;
    canHide = false;
    isAnimationInProgress = false;
    object.SetActive(false);
    EventSystemHelper::SetIntractable(true);
    RunHook(&BaseView::OnViewHideDone);
    countView(Class().name, false);
    ShowNextPendingView();
    onViewHide.Raise(this);
}

void BaseView::LeaveOpenViews() {
    std::erase(openView, Ref(this));
    std::erase(blockView, Ref(this));
}

bool BaseView::IsFollowed() const {
    return openView.empty() && queueView.size() > size_t(manageQueue) && !GameplayUIManager::StopUIInteraction();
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

// At the head there may be a view that is still closing: it isn't filled anew, and calls the next one when it has gone.
void BaseView::ShowHead() {
    if (queueView.empty() || GameplayUIManager::StopUIInteraction()) return;
    const QueueViewConfig head = queueView.front();
    if (head.view && head.view->ShowCalled()) return;
    head.action();
    if (head.view) head.view->ShowView();
}

// Someone switched the view off while it moves, or an object above it. No animation will call back any more, so it is
// closed now.
void BaseView::OnDeactivated() {
    wasSeen = false;
    if (!isAnimationInProgress) return;
    LeaveOpenViews();
    if (!IsBeingDestroyed(object)) return OnHideComplete();
    isAnimationInProgress = false;
    EventSystemHelper::SetIntractable(true);
}

// What a subclass adds must not keep the view from arriving: the input would stay off.
void BaseView::RunHook(void (BaseView::*hook)()) {
    RunStep([this] { return Text("a step of ", Class().name); }, [=, this] { (this->*hook)(); });
}

void BaseView::OnDestroyed() {
    LeaveOpenViews();
    std::erase_if(queueView, [this](const QueueViewConfig& waiting) { return waiting.view == this; });
}

void BaseView::OnBackgroundClick() {
    if (!isInLesson()) Hide();
}

// --- Registration ---

void BaseView::Init() {
    canHide = object.IsActive();
    canShow = !canHide;
}

void BaseView::MapSubViews() {
    for (auto& subView : subViews)
        if (subView) mapViews.Add(*subView);
}

void BaseView::HideAllSubView() {
    for (size_t i = 0; i < subViews.size(); ++i)
        if (subViews[i]) subViews[i]->Hide();
}

// The views of the boot scene stay.
void BaseView::ForgetOpenViews() {
    const auto* boot = GlobalUIManager::Instance.Get();
    const auto isOver = [boot](const Ref<BaseView>& view) { return !boot || !view || !boot->Has(*view); };
    std::erase_if(openView, isOver);
    std::erase_if(blockView, isOver);
    std::erase_if(queueView, [&](auto& waiting) { return isOver(waiting.view); });
    coveredView.clear();
}

void BaseView::HideUnmanaged() {
    for (const auto& view : std::vector(openView))
        if (view && !view->manageQueue) view->Hide();
}

void BaseView::ResetViews() {
    openView.clear();
    blockView.clear();
    queueView.clear();
    coveredView.clear();
    onViewHide.Clear();
}

}  // namespace com::brenk::merge_game

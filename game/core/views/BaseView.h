#pragma once

#include "game/core/entrances/BaseUiAnimation.h"
#include "game/core/managers/Hook.h"
#include "game/core/views/ClassMap.h"
#include "game/core/views/SubView.h"

namespace com::brenk::merge_game {

// Called when a view has opened, or closed again.
inline Hook<void(const std::string& view, bool isOpen)> countView;

// A window, popup or full-screen panel. One that manages the queue waits there until no other view is open.
class BaseView : public Component {
public:
    // Opens the view; `action` fills it just before. A subclass that needs data has a `Show` of its own that hands its
    // filling over as the action, so a view that has to wait is filled only when its turn comes.
    virtual void Show(Callback action = {}, bool isForceShow = false);
    virtual void Hide();
    void ShowView();  // its turn in the queue has come
    virtual void OnBackgroundClick();

    // How much waits in the view, for the badge on its button: a green tick for presents, else a red dot for news.
    virtual int PresentCount() const { return 0; }
    virtual int NewsCount() const { return 0; }

    virtual void Init();  // called once, when a registry takes the view up
    virtual void OnViewShowDone() {}
    virtual void OnViewHideDone() {}
    virtual void OnShowStart() {}
    virtual void OnHideStart() {}
    void OnDeactivated() override;
    void OnDestroyed() override;

    void MapSubViews();
    template <class T> T* GetView() const { return mapViews.Get<T>(); }
    template <class T> void ShowView() {
        if (T* view = GetView<T>()) view->Show();
    }
    template <class T> void HideView() {
        if (T* view = GetView<T>()) view->Hide();
    }
    void HideAllSubView();

    bool IsActive() const { return object.IsActive(); }
    bool IsOpen() const { return Contains(openView, this); }  // no longer while it closes
    bool IsAwaited() const;                                   // it is open, or waits for its turn
    bool ManageQueue() const { return manageQueue; }
    bool AllowBackButton() const { return enableBackButton; }
    bool ShowCalled() const { return !canShow || isAnimationInProgress; }  // a show request would be ignored now
    bool HideCalled() const { return !canHide || isAnimationInProgress; }

    static bool IsViewInQueue() { return !queueView.empty() || !coveredView.empty(); }
    bool IsFollowed() const;  // while it closes: another one opens as soon as it has gone
    static bool IsAnyViewOpen() { return !openView.empty(); }
    static bool IsBlockingViewOpen() { return !blockView.empty(); }
    static BaseView* LastOpenView() { return openView.empty() ? nullptr : openView.back().Get(); }
    static void RegisterOnViewHide(CallbackWith<BaseView*> callback) { onViewHide.Add(std::move(callback)); }
    static void DeregisterOnViewHide(const CallbackWith<BaseView*>& callback) { onViewHide.Remove(callback); }
    static void ResetViews();  // forgets all open and waiting views, and the listeners
    static void ForgetOpenViews();
    static void HideUnmanaged();  // closes all open views that don't manage the queue
    static void ShowPendingViewOnInterActionStart();
    static void ShowCoveredViews();  // the loading view has gone

    FIELDS_OF(Component, blockRayCast, manageQueue, enableBackButton, subViews, viewAnimation)
    OPERATIONS(Hide, OnBackgroundClick)

protected:
    bool blockRayCast = true;  // while it is open the board ignores touches
    bool manageQueue = false;
    bool enableBackButton = true;
    std::vector<Ref<SubView>> subViews;
    Ref<BaseUiAnimation> viewAnimation;

private:
    struct QueueViewConfig {
        Ref<BaseView> view;
        Callback action;
        bool isForceShow = false;
    };

    bool IsCovered() const;
    bool AddToQueue(const Callback& action, bool isForceShow);
    void Open();
    void BeginAnimation();
    bool IsSwitchedOff() const { return wasSeen && !object.IsActiveInHierarchy(); }
    void OnShowComplete();
    void OnHideComplete();
    void RunHook(void (BaseView::*hook)());
    void LeaveOpenViews();
    void ShowNextPendingView();
    static void ShowHead();

    ClassMap<SubView> mapViews;
    bool canShow = false;
    bool canHide = false;
    bool isAnimationInProgress = false;
    bool wasSeen = false;  // when that animation began

    static inline std::vector<Ref<BaseView>> openView;
    static inline std::vector<Ref<BaseView>> blockView;
    static inline std::vector<QueueViewConfig> queueView;
    static inline std::vector<QueueViewConfig> coveredView;  // wait until the player can see them
    static inline Listeners<BaseView*> onViewHide;
};

}  // namespace com::brenk::merge_game

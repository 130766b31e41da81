#pragma once

#include "game/board/find/FindAction.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/hud/MainViewToastPopup.h"
#include "game/hud/topbar/Counter.h"

namespace com::brenk::merge_game {

// What the player has, along the top of the screen: the level, the workers, and all that can be spent. Each opens where
// there is more of it.
class TopbarView : public BaseView {
public:
    void SetWorkerValue(int free);
    void SetExtraWorkerTimer(TimeSpan left);
    void SetExtraWorkerLayout();
    void SetExtraWorkerRedIcon(bool isActive);  // goes by itself after a while

    void SetEnergyValue();
    bool SetSpinAvaliblePopup(bool isShow);  // whether it is seen: not before the player has come so far
    void ActiveOrDeactiveRedNotification();  // until the player has seen the community
    void ActiveDailyTaskCompletePopup(bool isActive, const std::string& title);  // as soon as no window covers it

    void OnCoinAddButton();
    void AddGems();
    void OnEnergyAddButton();
    void OnKeyButtonClick();
    void OnBuilderButton();
    void OnProfileButton();

    void OnStarted() override;

    FIELDS_OF(BaseView, energy, playerProfileImage, redNotification, seasonalEventenergyFrame, WokerText,
              WorkerTimerText, workerTimerParent, extraWorkerNotifyIcon, taskTitleText, DailytaskCompletePopup,
              spinWheelAvailablePopup, disableWorkerAddButton, keyFindActions)
    OPERATIONS(OnCoinAddButton, AddGems, OnEnergyAddButton, OnKeyButtonClick, OnBuilderButton, OnProfileButton)

private:
    void OnNoWorkerFree();
    Routine ShowEnergyAtStart();
    void AnnounceSpin(DateTime);
    void ShowProfile();
    void CheckSeasnoalEventPassBuy(bool isEventActive, bool isPassActive);
    Routine ShowTaskHint();

    Ref<Image> playerProfileImage;
    Ref<GameObject> redNotification;
    Ref<Counter> energy;
    Ref<GameObject> seasonalEventenergyFrame;  // while a pass brings more energy
    Ref<Label> WokerText;
    Ref<Label> WorkerTimerText;  // how long the bought ones stay
    Ref<GameObject> workerTimerParent;
    Ref<GameObject> disableWorkerAddButton;  // grey, over the plus, while there are no more
    Ref<GameObject> extraWorkerNotifyIcon;
    Ref<LocalizedLabel> taskTitleText;
    Ref<BaseItemPopup> DailytaskCompletePopup;
    Ref<MainViewToastPopup> spinWheelAvailablePopup;
    FindActions keyFindActions;       // what keys are good for now; else the counter tells where they come from
    bool wereWorkersOffered = false;  // since the scene began
    DelayedCall hideWorkerBadge, hideSpinHint;
    RoutineRun taskHint;
};

}  // namespace com::brenk::merge_game

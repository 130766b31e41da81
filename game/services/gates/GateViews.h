#pragma once

#include "game/core/views/BaseView.h"
#include "game/services/gates/MaintenanceManager.h"

// The windows that hold the start of the game.
namespace com::brenk::merge_game {

// Says for how long the services are being worked on.
class MaintenanceBreakView : public BaseView {
public:
    using BaseView::Show;
    void Show(const MaintenanceBreakConfig& config);
    void Hide() override;

    FIELDS_OF(BaseView, messageText, time)

private:
    Routine CountDown();
    void SetTime(TimeSpan left);

    Ref<Label> messageText, time;
    MaintenanceBreakConfig maintenanceBreakConfig;
    RoutineRun countDown;
};

// Leads to the newest version of the game. It can't be closed.
class ForceUpdateView : public BaseView {
public:
    using BaseView::Show;
    void Show(const ForceUpdateConfig& config);
    void Hide() override {}
    void OnUpdateButton();

    FIELDS_OF(BaseView, titleText, messageText, buttonText)
    OPERATIONS(OnUpdateButton)

private:
    Ref<Label> titleText, messageText, buttonText;
    ForceUpdateConfig forceUpdateConfig;
};

// What happens with the player's data, on one page.
class TermsOfServiceView : public BaseView {
public:
    void OnTermsOfServiceLinkClick();
    void OnPrivacyPolicyLinkClick();
    void OnAgreeButtonClick();

    FIELDS_OF(BaseView)
    OPERATIONS(OnTermsOfServiceLinkClick, OnPrivacyPolicyLinkClick, OnAgreeButtonClick)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/ui/TabSelection.h"
#include "game/core/views/BaseView.h"
#include "game/goals/book/DiscoverTab.h"

namespace com::brenk::merge_game {

// The book of all that was ever made, with a present for each of it. It opens where one waits.
class DiscoveryView : public BaseView {
public:
    void OnTabButton(int tab);  // by its place among the bookmarks
    void SetNotification();     // looks where presents wait

    void Init() override;
    void OnShowStart() override;
    void OnHideStart() override;
    int NewsCount() const override;  // presents that wait here

    FIELDS_OF(BaseView, tabSelection, tabDetails)
    OPERATIONS(OnTabButton)

private:
    int GetNotificationTabNumber() const;
    void OnUnClaimedItemValueChange(int, int) { SetNotification(); }

    Ref<TabSelection> tabSelection;
    std::vector<Ref<BaseDiscoverTab>> tabDetails;  // in the order of the bookmarks
    DelayedCall scrolling;
};

}  // namespace com::brenk::merge_game

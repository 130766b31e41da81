#pragma once

#include "game/core/ui/TabSelection.h"
#include "game/core/views/BaseView.h"
#include "game/shop/energy/EnergyShopView.h"

namespace com::brenk::merge_game {

// The energy popup: its shop on tab 0, offers on the others.
class EnergyView : public BaseView {
public:
    void Show(int tab, Callback hideAction = {});  // called when it has closed

    void Show(Callback action = {}, bool isForceShow = false) override;
    void OnShowStart() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, tabSelection)

private:
    Ref<TabSelection> tabSelection;
    bool isSetUp = false;
    int firstTab = 0;
    Callback hideAction;
};

}  // namespace com::brenk::merge_game

/*
 * Opens the energy popup on a chosen tab and runs a callback once it has closed. Tab and callback
 * are stored by an action handed to the base view, and each serves for one showing.
 */
#include "game/shop/energy/EnergyView.h"

#include "game/core/realm/ClosedForGood.h"

namespace com::brenk::merge_game {

REGISTER(EnergyView)

void EnergyView::Show(int tab, Callback then) {
    const auto prepare = [=, this] {
        firstTab = tab == 0 ? 0 : 1;
        hideAction = then;
    };
    Show({this, prepare});
}

void EnergyView::Show(Callback action, bool isForceShow) {
    // Nothing opens then, and the action is dropped: a callback for closing is neither stored nor
    // called.
    if (IsTooLateToPay()) return;
    BaseView::Show(std::move(action), isForceShow);
}

void EnergyView::OnShowStart() {
    BaseView::OnShowStart();
    if (!std::exchange(isSetUp, true)) tabSelection->Init(true);
    // Taken and reset to 0, so a later plain Show opens the shop again.
    tabSelection->SetDefaultTab(std::exchange(firstTab, 0));
}

void EnergyView::OnViewHideDone() {
    BaseView::OnViewHideDone();
    // Emptied before the call, so a callback that shows the popup again can leave a new one.
    std::exchange(hideAction, {})();
}

}  // namespace com::brenk::merge_game

#include "game/shop/energy/EnergyView.h"

namespace com::brenk::merge_game {

REGISTER(EnergyView)

void EnergyView::Show(int tab) {
    Show({this, [=, this] { firstTab = tab == 0 ? 0 : 1; }});
}

void EnergyView::OnShowStart() {
    BaseView::OnShowStart();
    if (!std::exchange(isSetUp, true)) tabSelection->Init(true);
    tabSelection->SetDefaultTab(std::exchange(firstTab, 0));
}

}  // namespace com::brenk::merge_game

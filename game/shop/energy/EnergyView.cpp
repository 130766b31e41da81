#include "game/shop/energy/EnergyView.h"

namespace com::brenk::merge_game {

void EnergyView::Show(int) { NotBuiltYet("EnergyView::Show"); }

}  // namespace com::brenk::merge_game

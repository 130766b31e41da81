#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

void MarketView::Show(MarketTabType) { NotBuiltYet("MarketView::Show"); }

}  // namespace com::brenk::merge_game

#include "game/shop/offers/PermanentOfferView.h"

namespace com::brenk::merge_game {

void PermanentOfferView::ShowSlot(int) { NotBuiltYet("PermanentOfferView::ShowSlot"); }

}  // namespace com::brenk::merge_game

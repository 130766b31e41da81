#include "game/board/info/AreaToastMessageView.h"

namespace com::brenk::merge_game {

void AreaToastMessageView::Show(int, int, bool) { NotBuiltYet("AreaToastMessageView::Show"); }

void AreaToastMessageView::ResetView() { NotBuiltYet("AreaToastMessageView::ResetView"); }

}  // namespace com::brenk::merge_game

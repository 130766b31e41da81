#include "game/board/unlock/MagicWandInfoPopupView.h"

namespace com::brenk::merge_game {

REGISTER(MagicWandInfoPopupView)

// Even an empty bar shows a little.
void MagicWandInfoPopupView::Show(int current, int total) {
    constexpr float kLeast = 0.2f;
    growth.Grow(object, vec3(1), kSeconds);
    numText->text = Text(current, "/", total);
    fillBar->Fill(current > 0 && total > 0 ? std::max(float(current) / float(total), kLeast) : kLeast);
}

}  // namespace com::brenk::merge_game

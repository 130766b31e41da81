/*
 * Keeps messages from overwriting one another: a fill that comes while the view is taken waits,
 * and the end of hiding sends it through Show again.
 */
#include "game/core/popups/PatientView.h"

namespace com::brenk::merge_game {

void PatientView::Show(Callback fill, bool isForceShow) {
    if (ShowCalled()) return waiting.push_back(std::move(fill));
    BaseView::Show(std::move(fill), isForceShow);
}

void PatientView::OnViewHideDone() {
    // The list is emptied first: of two fills, the first opens the view and Show puts the second
    // back into the fresh list.
    for (Callback& fill : std::exchange(waiting, {})) Delay(0, {this, [this, fill] { Show(fill); }});
}

}  // namespace com::brenk::merge_game

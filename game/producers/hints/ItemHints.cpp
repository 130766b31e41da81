/*
 * Each popup fills in its price or text first, and then opens through the inherited Show.
 */
#include "game/producers/hints/ItemHints.h"

namespace com::brenk::merge_game {

REGISTER(CraftPopupView)
REGISTER(ConformationPopup)

void CraftPopupView::Show(int energy) {
    button->Ask(energy);
    Show();
}

void ConformationPopup::Show(const std::string& text) {
    buttonText->text = text;
    Show();
}

}  // namespace com::brenk::merge_game

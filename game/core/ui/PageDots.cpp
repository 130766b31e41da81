/*
 * Replaces the old dots with one for each page, and gives the chosen picture to the one whose
 * index is `page`; an index out of range marks none.
 */
#include "game/core/ui/PageDots.h"

namespace com::brenk::merge_game {

REGISTER(PageDots)

void PageDots::Show(int newPage, int ofPages) {
    page = newPage;
    pages = ofPages;
    for (GameObject* old : object.Children()) old->DestroyNow();
    for (int i = 0; i < pages; ++i) {
        GameObject& made = dot.Copy(&object);
        if (i == page) made.Need<Image>().picture = chosen;
    }
}

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Which one of several pages is seen.
class PageDots : public Component {
public:
    void Show(int newPage, int ofPages);

    void OnStarted() override { Show(page, pages); }

    FIELDS_OF(Component, page, pages, dot, chosen)

private:
    int page = 0;
    int pages = 0;
    Template dot;
    Picture chosen;
};

}  // namespace com::brenk::merge_game

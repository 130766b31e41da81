#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A small popup over an item. At most one is open on the whole board.
class BaseItemPopup : public Component {
public:
    static inline Ref<BaseItemPopup> LastOpenPopup;
    static void HideItemLastView() { LastOpenPopup = nullptr; }

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game

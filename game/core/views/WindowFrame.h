#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What closes a window that says nothing else: the button in its corner, and a tap beside it.
class WindowFrame : public Component {
public:
    void Close();
    void TapBeside();

    FIELDS_OF(Component)
    OPERATIONS(Close, TapBeside)
};

}  // namespace com::brenk::merge_game

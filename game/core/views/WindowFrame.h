#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The frame of a window. The button in its corner closes the window, and so does a tap beside it, unless the window has
// it otherwise. On a screen that is higher than wide, where all is tiny, it grows by up to a half if there is room.
class WindowFrame : public Component {
public:
    void Close();
    void TapBeside();

    void Grow(vec2 share);         // of its whole size, while it opens and closes
    void StandAbove(float floor);  // leaves this share of the screen's height to what stands below

    void OnFrame() override { Grow(share); }

    FIELDS_OF(Component, beside, growsWith, margin)
    OPERATIONS(Close, TapBeside)

private:
    float WholeSize() const;

    float beside = 30;    // what stands out at either side
    Ref<Rect> growsWith;  // left out: the window keeps its size; else it is as large as this and the margin
    vec2 margin{0};
    vec2 share{1};
    float floor = 0;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Fills its parent, and draws all below it larger where a window is higher than wide: things would be tiny there.
class LargerInHighWindow : public Component {
public:
    void OnCreated() override { Fit(); }
    void OnFrame() override;

    FIELDS_OF(Component, most)

private:
    vec2 Around() const { return Rect::Of(*object.Parent())->Size(); }
    void Fit();

    float most = 1.6f;
    vec2 fitted{0};
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A flip-book: shows its pictures in turn, for ever.
class Sprite_Changer : public Component {
public:
    void OnStarted() override { Start(Flip()); }

    FIELDS_OF(Component, sprites, spring, wait)

private:
    Routine Flip();

    std::vector<Picture> sprites;
    Ref<SpriteRenderer> spring;
    float wait = 0.1f;  // seconds for each picture
};

}  // namespace com::brenk::merge_game

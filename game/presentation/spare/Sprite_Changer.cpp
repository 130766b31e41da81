/*
 * Cycles a renderer through a list of pictures.
 */
#include "game/presentation/spare/Sprite_Changer.h"

namespace com::brenk::merge_game {

REGISTER(Sprite_Changer)

Routine Sprite_Changer::Flip() {
    for (;;) {
        for (size_t i = 0; i < sprites.size(); ++i) {
            spring->picture = sprites[i];
            co_await Seconds(wait);
        }
        // Without pictures this is the loop's only wait, so it must stay.
        co_await NextFrame();
    }
}

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"
#include "game/presentation/bars/RectFillBar.h"

namespace com::brenk::merge_game {

// What the player has, along the top of the screen: level and experience, energy, coins, gems and keys.
class CounterStrip : public Component {
public:
    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Component, level, xp, xpFilling, energy, coin, gems, keys)

private:
    void Show(int amount = 0);  // anew, whichever has changed

    Ref<Label> level;
    Ref<Label> xp;
    Ref<Image> xpFilling;
    Ref<Label> energy;
    Ref<Label> coin;
    Ref<Label> gems;
    Ref<Label> keys;
};

}  // namespace com::brenk::merge_game

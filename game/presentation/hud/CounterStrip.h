#pragma once

#include "game/presentation/bars/RectFillBar.h"
#include "game/presentation/effects/CurrencyAnimation.h"

namespace com::brenk::merge_game {

class Currency;
class VFXView;

// What the player has, along the top of the screen: level and experience, energy, coins, gems and keys. What is earned
// on the board counts when its icons arrive.
class CounterStrip : public Component {
public:
    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Component, level, xp, xpFilling, energy, coin, gems, keys, xpIcon, energyIcon, coinIcon, gemsIcon,
              keysIcon)

private:
    // A number that follows what the player owns: down at once, up as icons bring it.
    struct Count {
        int shown = -1;
        void Own(int owned) { shown = shown < 0 ? owned : std::min(shown, owned); }
        void Bring(int more, int owned) { shown = std::min(shown + more, owned); }
    };

    void Show(int amount = 0);
    void ShowAll();  // also what is still under way
    void OnCoins(int brought, bool isLast);
    void OnXp(int brought, bool isLast);

    Ref<Label> level;
    Ref<Label> xp;
    Ref<Image> xpFilling;
    Ref<Label> energy;
    Ref<Label> coin;
    Ref<Label> gems;
    Ref<Label> keys;
    Ref<GameObject> xpIcon;
    Ref<GameObject> energyIcon;
    Ref<GameObject> coinIcon;
    Ref<GameObject> gemsIcon;
    Ref<GameObject> keysIcon;

    Count coins, experience;
    int shownLevel = -1;
    DelayedCall catchUp;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/presentation/effects/CurrencyAnimation.h"

namespace com::brenk::merge_game {

class Currency;

enum class Counted { Coins, Gems, Keys, Energy, Experience };
NAMES(Counted, Coins, Gems, Keys, Energy, Experience)

Currency& CurrencyOf(Counted of);
CurrencyAnimation* FlightOf(Counted of);  // to its counter; none where nothing counts it
int IconOf(Counted of);                   // its small picture in texts: "<sprite=3>"
std::string Grouped(int number);          // 1,250

// How much the player has of something, at the top of the screen. What is earned counts when its icons arrive.
class Counter : public Component {
public:
    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Component, of, amount, icon)

protected:
    virtual void Write(int owned);  // without what is still under way
    void Show(int = 0);

    Ref<Label> amount;
    Ref<GameObject> icon;  // where the icons land

private:
    void OnEarned(int more, vec3 place);
    void OnArrived(int more, bool isLast);

    Counted of = Counted::Coins;
    int earned = 0;   // since the scene began
    int brought = 0;  // of it, by icons
};

// The player's experience, and the level that it makes.
class LevelCounter : public Counter {
public:
    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Counter, level, filling)

private:
    void Write(int owned) override;
    void OnNewLevel(int, vec3);

    Ref<Label> level;
    Ref<Image> filling;
    int shown = INT32_MAX;  // the level; at first none that could be a step up from
};

}  // namespace com::brenk::merge_game

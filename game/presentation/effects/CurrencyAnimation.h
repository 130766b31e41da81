#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lets the icons of a currency fly to where it is counted.
class CurrencyAnimation : public Component {
public:
    void StartAnimation(vec3 from, int amount);
    void UIStartAnimation(vec3 from, int amount, bool isReversed, const std::string& sortingLayer, int sortingOrder);

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/catalogue/UnlockRewards.h"

namespace com::brenk::merge_game {

class CurrencyAnimation;

// Gives the player so much, and lets it fly to its counter from a thing on the board or in a window:
//   Give(Counted::Coins, wish.coins, *button);
void Give(Counted what, int amount, const GameObject& from);
void Give(Counted what, int amount, const Component& from);
void Give(const UnlockRewardsConfig& several, const Component& from);  // Give({.coins = 50, .gems = 1}, *button)

// The flight alone, for what the player has got already. `CurrencyOf(what).Add(amount)` gives without one.
void Fly(Counted what, int amount, const GameObject& from);
void Fly(Counted what, int amount, vec3 boardPosition);
void Fly(const UnlockRewardsConfig& all, const GameObject& from);
void FlyOnScreen(Counted what, int amount, vec2 from);  // (0, 0) is its bottom left, (1, 1) its top right
CurrencyAnimation* FlightOf(Counted what);              // what flies to its counter; none where nothing counts it
bool IsAnyFlying();

}  // namespace com::brenk::merge_game

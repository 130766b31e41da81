#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class Currency;

// What the player has an amount of, as content and those who give or ask for it name it.
enum class Counted { Coins, Gems, Keys, Energy, Experience };

Currency& CurrencyOf(Counted of);  // as it is counted where the player is
const char* IconOf(Counted of);    // its small picture in texts
std::string Grouped(int number);   // 1,250

constexpr int kManyCoins = 1000;  // from so many on the player is asked before he pays

}  // namespace com::brenk::merge_game

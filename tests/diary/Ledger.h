#pragma once

#include <array>

#include "tests/diary/Calendar.h"

namespace com::brenk::merge_game {
class BaseCell;
}

// What came in during some time: energy is what was used of it, the rest what there is more of.
struct Gains {
    int energy = 0, coins = 0, gems = 0;
    int pieces = 0;  // of heroes
    int chests = 0;

    static constexpr std::array kAll{&Gains::energy, &Gains::coins, &Gains::gems, &Gains::pieces, &Gains::chests};
    static constexpr std::array kNames{"energy", "coins", "gems", "hero pieces", "chests"};

    Gains& operator+=(const Gains& more) {
        for (const auto thing : kAll) this->*thing += more.*thing;
        return *this;
    }
    Gains& operator-=(const Gains& less) {
        for (const auto thing : kAll) this->*thing -= less.*thing;
        return *this;
    }
    FIELDS(energy, coins, gems, pieces, chests)
};

// Writes down what somebody gets from the moment it is there, and how much of that in shops and from events.
class Ledger : public engine::Referable {
public:
    Ledger();

    void EnterShop();
    void LeaveShop();  // what was bought there floats over the board by now

    const Gains& All() const { return all; }
    const Gains& FromShops() const { return fromShops; }
    const Gains& FromEvents() const { return fromEvents; }      // at once; their chests and things are opened at home
    const calendar::Entries& Events() const { return events; }  // as they stood when they last gave something

    void OnFrame();

private:
    void OnItem(int chain, int level, com::brenk::merge_game::BaseCell*);

    Gains all, fromShops, fromEvents;
    Gains floating;  // over the board, as he entered the shop
    bool isInShop = false;

    calendar::Entries events;
    int presents = calendar::PresentsSoFar();
    Gains earned;  // in this frame
};

#pragma once

#include "tests/diary/Ledger.h"

namespace com::brenk::merge_game {
class Visitor;
}

// How somebody who never pays money uses the shops.
enum class Shops {
    None,   // only for what a wish asks for
    Gifts,  // takes what is free
    Coins,  // buys for coins and gems as well
    Films   // and watches five films a day
};

// Goes to each shop once in a visit, takes what is free and buys what he is short of.
class Shopper {
public:
    static inline Shops use = Shops::None;

    Shopper();
    bool GoShopping(int room);  // to the next shop, or to somebody who flies by; false when there is none now

    const Ledger& Books() const { return books; }

private:
    void Savings();
    void Market();
    void Street();
    void Naps();
    bool MeetVisitor();
    bool Watch(std::string_view button, const engine::GameObject* below = nullptr);

    Ledger books;
    size_t next = 0;  // of the shops
    int films = 0;    // that he still watches
    // Visitors stay for a while, but have nothing new to say the second time.
    std::vector<engine::Ref<const com::brenk::merge_game::Visitor>> met;
};

#pragma once

#include "outside/Door.h"

namespace outside {

struct Price {
    std::string amount;    // "1,99", as the store writes it in the player's language; empty: the product isn't sold
    std::string currency;  // "EUR"
};

struct Receipt {
    std::string id, product;
};

// Sells for money. A receipt has been checked when it comes out of this door.
class Purchases : public Referable {
public:
    static Purchases& Get();
    static constexpr int kCancelled = 2;

    virtual Price PriceOf(const std::string& product) = 0;
    virtual void Buy(const std::string& product, Answer<Receipt> answer) = 0;
    virtual void Finish(const Receipt& receipt) = 0;                      // the player has got what he paid for
    virtual void GetUnfinished(Answer<std::vector<Receipt>> answer) = 0;  // paid, but the game ended before that
};

}  // namespace outside

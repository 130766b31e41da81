#pragma once

#include "outside/Door.h"

namespace outside {

struct Price {
    std::string amount, currency;  // "1.99", "EUR"; empty: the product isn't sold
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

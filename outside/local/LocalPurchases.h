#pragma once

#include "outside/Purchases.h"

namespace outside {

// A till on the screen. What it sells stands in content/outside/Products.json; nothing is really paid.
class LocalPurchases : public Purchases {
public:
    Price PriceOf(const std::string& product) override;
    void Buy(const std::string& product, Answer<Receipt> answer) override;
    void Finish(const Receipt& receipt) override;
    void GetUnfinished(Answer<std::vector<Receipt>> answer) override;
};

}  // namespace outside

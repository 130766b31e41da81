#pragma once

#include "game/core/ui/PresentCards.h"
#include "game/shop/store/BuyButton.h"
#include "game/shop/store/PaidPresent.h"

namespace com::brenk::merge_game {

// Amounts for money: cards that show them, and the button that sells them.
class OfferSlot : public Component {
public:
    void Sell(PaidPresent::Amounts newAmounts, const std::string& newProduct, std::string newName);
    void OnBuyButtonClick();

    FIELDS_OF(Component, presents, buyButton)
    OPERATIONS(OnBuyButtonClick)

private:
    Ref<PresentCards> presents;
    Ref<BuyButton> buyButton;
    PaidPresent::Amounts amounts;
    std::string product;
    std::string offerName;  // in reports of what offers bring
};

}  // namespace com::brenk::merge_game

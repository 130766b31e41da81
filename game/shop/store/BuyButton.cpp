/*
 * Shows a product's local price and allows pressing only if it is sold; a product set while the
 * button is inactive is shown once it is activated.
 */
#include "game/shop/store/BuyButton.h"

#include "game/core/text/Extension.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(BuyButton)

void BuyButton::Sell(const std::string& newProduct) {
    product = newProduct;
    if (IsActive()) OnActivated();
}

void BuyButton::OnActivated() {
    const bool isSold = Ask(&IAPManager::IsSold, product);
    object.Need<Button>().isInteractable = isSold;
    label->text = isSold ? Extension::GetIapPriceText(IAPManager::Instance->GetLocalPrice(product)) : "";
}

}  // namespace com::brenk::merge_game

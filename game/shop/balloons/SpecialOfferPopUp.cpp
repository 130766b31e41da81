/*
 * Looks up the price of a balloon's item and opens the purchase window with it, for one piece.
 */
#include "game/shop/balloons/SpecialOfferPopUp.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/shop/balloons/BalloonHelper.h"

namespace com::brenk::merge_game {

REGISTER(SpecialOfferPopUp)

void SpecialOfferPopUp::Show(int itemId, int level, Callback successAction) {
    const BalloonItemBuyConfig price = Ask(&BalloonHelper::PriceOf, itemId, level);
    // The flag only shows or hides the sign with the discount; GetGemsCount takes the percentage
    // off in either case.
    offerTextParent->SetActive(price.isActiveOffer);
    offerText->text = Text("-", price.offerPercentage, "%");
    Show(ResourceManager::Instance->GetItemName(itemId, level), "Balloon offer", 1, price.GetGemsCount(),
         ResourceManager::Instance->GetItemRender(itemId, level), std::move(successAction));
}

}  // namespace com::brenk::merge_game

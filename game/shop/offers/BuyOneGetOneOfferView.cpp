/*
 * Runs an offer whose bought part unlocks a free one. The buttons follow three states: not bought,
 * bought with the free part waiting, and free part taken.
 */
#include "game/shop/offers/BuyOneGetOneOfferView.h"

#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(BuyOneGetOneOfferView)

void BuyOneGetOneOfferView::OnShowStart() {
    IAPOfferView::OnShowStart();
    thingsFree = rewardDataFree.GetRewards();
    presentsFree->Show(AmountsFree(), thingsFree);
    ShowButtons();
}

bool BuyOneGetOneOfferView::DoesFreeOneWait() const {
    return !isCollectFreeReward && IAPOfferManager::Instance->IsBuyOneGetOneIAPCollected(offerId);
}

void BuyOneGetOneOfferView::ShowButtons() {
    // Once the free part is taken DoesFreeOneWait is false again, so both have to be asked.
    const bool isBought = isCollectFreeReward || DoesFreeOneWait();
    buyButton->object.SetActive(!isBought);
    bought->SetActive(isBought);
    lockFreeIcon->SetActive(!isBought);
    buttonFree->object.SetActive(!isCollectFreeReward);
    buttonFree->isInteractable = isBought;
    taken->SetActive(isCollectFreeReward);
}

void BuyOneGetOneOfferView::OnFreeBuyButtonClick() {
    if (!DoesFreeOneWait()) return;
    // Set before giving, so that another tap or Hide finds nothing waiting.
    isCollectFreeReward = true;
    PaidPresent(AmountsFree(), *presentsFree, thingsFree).Give();
    IAPOfferManager::Instance->OneTimeOfferBuy(offerId);
    ShowButtons();
}

void BuyOneGetOneOfferView::Hide() {
    constexpr float kSecondsToSee = 1;
    if (!DoesFreeOneWait()) return IAPOfferView::Hide();
    // Closing takes the free part for the player, and the view stays a second so that he sees it.
    OnFreeBuyButtonClick();
    Delay(kSecondsToSee, {this, [this] { IAPOfferView::Hide(); }});
}

}  // namespace com::brenk::merge_game

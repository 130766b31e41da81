#pragma once

#include "game/shop/offers/IAPOfferView.h"

namespace com::brenk::merge_game {

// Whoever buys the one gets the other for nothing: he takes it, or it comes by itself when he closes the window.
class BuyOneGetOneOfferView : public IAPOfferView {
public:
    void OnFreeBuyButtonClick();

    void Hide() override;
    void OnShowStart() override;

    FIELDS_OF(IAPOfferView, energyAmountFree, coinAmountFree, gemsAmountFree, rewardDataFree, presentsFree, bought,
              taken, buttonFree, lockFreeIcon)
    OPERATIONS(OnFreeBuyButtonClick)

protected:
    AfterSale After() const override { return AfterSale::MoreWaits; }
    void OnBought() override { ShowButtons(); }

private:
    void ShowButtons();
    bool DoesFreeOneWait() const;
    PaidPresent::Amounts AmountsFree() const {
        return {{Counted::Energy, energyAmountFree}, {Counted::Coins, coinAmountFree}, {Counted::Gems, gemsAmountFree}};
    }

    int energyAmountFree = 0;
    int coinAmountFree = 0;
    int gemsAmountFree = 0;
    RewardData rewardDataFree;
    Rewards thingsFree;
    Ref<PresentCards> presentsFree;
    Ref<GameObject> bought;  // in place of the buttons
    Ref<GameObject> taken;
    Ref<Button> buttonFree;
    Ref<GameObject> lockFreeIcon;
    bool isCollectFreeReward = false;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/rewards/RewardData.h"
#include "game/core/time/TimeManager.h"
#include "game/core/time/WeekDays.h"
#include "game/core/ui/PresentCards.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/shop/offers/OfferPresent.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

// An offer, and somebody who presents it: amounts and things for a price. The window is made for one showing, and gone
// once it has closed.
class IAPOfferView : public BaseView {
public:
    int offerId = 0;

    void Offer(std::shared_ptr<PaidGrant> besides);  // opens it; whoever buys it gets `besides`, too
    void LookInto();                                 // the chest that is part of it

    void Init() override;
    void Hide() override;
    void OnShowStart() override;
    void OnHideStart() override { Log("Closed"); }
    void OnViewHideDone() override { object.Destroy(); }

    FIELDS_OF(BaseView, offerId, offerName, productId, energyAmount, coinAmount, gemsAmount, rewardData, isOneTimeOffer,
              isShowConformationPopUp, characterName, characterAnimationName, characterParent, presents, timer,
              buyButton)
    OPERATIONS(LookInto)

protected:
    virtual PaidPresent::Amounts Amounts() const;  // in the order in which they fly
    virtual AfterSale After() const { return isOneTimeOffer ? AfterSale::IsOver : AfterSale::GoesOn; }
    virtual void OnBought();

    int energyAmount = 0;
    int coinAmount = 0;
    int gemsAmount = 0;
    Ref<BuyButton> buyButton;

private:
    void OnBuyButtonClick();
    void OnPurchase(std::string product);
    void HideForSure();
    void Log(const char* what) const;

    std::string offerName;  // in reports
    std::string productId;
    RewardData rewardData;
    bool isOneTimeOffer = false;
    bool isShowConformationPopUp = false;  // who closes it is asked once more
    std::string characterName;
    std::string characterAnimationName = "Idle";
    Ref<GameObject> characterParent;
    Ref<PresentCards> presents;
    Ref<TimerPill> timer;  // gone where the offer has no end
    std::shared_ptr<PaidGrant> besides;
    Rewards things;       // as they are seen
    bool isSure = false;  // that it is to close
};

// An offer on certain days of each week.
class IAPWeekEndOfferView : public IAPOfferView {
public:
    std::optional<DateTime> End() const { return EndFrom(days, TimeManager::Now()); }  // none: it isn't there today

    FIELDS_OF(IAPOfferView, days)

protected:
    PaidPresent::Amounts Amounts() const override;

private:
    WeekDays days;
};

}  // namespace com::brenk::merge_game

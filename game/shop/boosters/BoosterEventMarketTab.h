#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/ui/TimerPill.h"
#include "game/shop/boosters/BoosterEventShopManager.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

// The shelf of the market with boosters.
class BoosterEventMarketTab : public Component {
public:
    void Init();  // with what is sold now

    FIELDS_OF(Component)
};

// Some time of a booster. While that runs it says how long, and isn't sold.
class BoosterEventShopSlotView : public Component {
public:
    void Init(const BoosterEventShopConfig& config);

    void OnPurchaseButtonClick();
    void OnInfoButtonClick();

    FIELDS_OF(Component, titleText, descriptionText, eventTimeText, eventIconImage, greenButton, buyButton,
              eventEndTimer)
    OPERATIONS(OnPurchaseButtonClick, OnInfoButtonClick)

private:
    static std::string ConvertSecondInDateFormetString(int seconds);  // 2h
    void SetTimer();

    Ref<Label> titleText;
    Ref<Label> descriptionText;
    Ref<Label> eventTimeText;
    Ref<Image> eventIconImage;
    Ref<PriceButton> greenButton;  // for gems
    Ref<BuyButton> buyButton;      // for money
    Ref<TimerPill> eventEndTimer;
    BoosterEventShopConfig boosterEventShopConfig;
};

}  // namespace com::brenk::merge_game

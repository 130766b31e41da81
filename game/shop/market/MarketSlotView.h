/*
 * Declares the slots on a market's shelves: one for goods with a limit, one for packs of coins.
 * SetLayout must come before the questions about goods, as the limit is read through a slot
 * pointer that is null until then.
 */
#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/shop/market/MarketTabData.h"

namespace com::brenk::merge_game {

// A thing that the market sells, with its price and how many are left.
class MarketSlotView : public Component {
public:
    void SetLayout(MarketGoods now);
    void MakePresent();  // the next one costs nothing
    const MarketGoods& Goods() const { return goods; }
    // Goes by the button and not by the goods, so a free chest that is sold out or not ready yet
    // doesn't count.
    bool IsFreeNow() const { return claimButton->IsActive(); }
    bool IsAllItemClaim() const { return goods.IsSoldOut(); }
    const Image& Icon() const { return *iconImage; }

    void OnBuyButtonClick();
    void OnInfoButtonClick();

    FIELDS_OF(Component, lableText, numOfQuantityText, limitText, iconImage, buyButton, claimButton, soldOut)
    OPERATIONS(OnBuyButtonClick, OnInfoButtonClick)

private:
    Ref<Label> lableText;
    Ref<Label> numOfQuantityText;
    Ref<Label> limitText;
    Ref<Image> iconImage;
    Ref<PriceButton> buyButton;
    Ref<GameObject> claimButton;
    Ref<GameObject> soldOut;
    // A copy of what SetLayout was given; MakePresent marks this one alone.
    MarketGoods goods;
};

// Coins for gems, as often as one likes.
class MarketCoinSlotView : public Component {
public:
    void SetLayout(const MarketCoinSlotConfig& config);
    const MarketCoinSlotConfig& Pack() const { return pack; }
    const Image& Icon() const { return *iconImage; }

    void OnBuyButtonClick();
    void OnInfoButtonClick();

    FIELDS_OF(Component, lableText, countText, iconImage, buyButton)
    OPERATIONS(OnBuyButtonClick, OnInfoButtonClick)

private:
    Ref<Label> lableText;
    Ref<Label> countText;
    Ref<Image> iconImage;
    Ref<PriceButton> buyButton;
    MarketCoinSlotConfig pack;
};

}  // namespace com::brenk::merge_game

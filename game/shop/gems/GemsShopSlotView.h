#pragma once

#include "game/core/entrances/UIAnimationView.h"
#include "game/shop/gems/ShopManager.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

// A card of the gem shop: a pack, and its price.
class GemsShopSlotView : public Component {
public:
    void Init(const GemShopConfig& config);
    void ShowPack();  // with numbers as the language writes them now
    void OnBuyButtonClick();

    UIAnimationView* GetCardAnimation() const { return cardAnimation.Get(); }

    FIELDS_OF(Component, gemsText, coinText, energyText, iconImage, buyButton, cardAnimation)
    OPERATIONS(OnBuyButtonClick)

private:
    GemShopConfig gemsSlotConfig;
    Ref<Label> gemsText, coinText, energyText;
    Ref<Image> iconImage;
    Ref<BuyButton> buyButton;
    Ref<UIAnimationView> cardAnimation;
};

}  // namespace com::brenk::merge_game

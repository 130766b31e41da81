#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

class SeasonalEvent;
struct SeasonalEventData;

// One of the presents that the pass brings.
class SeasonalEventPremiumPassUIItemSlot : public Component {
public:
    void Show(const SeasonalEventData& season);

    FIELDS_OF(Component, index, itemImage, itemName)

private:
    int index = 0;  // the place of its step on the road
    Ref<Image> itemImage;
    Ref<LocalizedLabel> itemName;
};

// Sells the pass of the season that runs.
class SeasonalEventPremiumPassBuyPopUp : public BaseView {
public:
    void OnBuyButtonClick();

    void Init() override;
    void OnShowStart() override;

    FIELDS_OF(BaseView, chestImage, buyButton, ItemSlots)
    OPERATIONS(OnBuyButtonClick)

private:
    void OnPurchase(std::string productId);
    void OnBuyFailed(std::string productId);

    Ref<SeasonalEvent> season;
    Ref<Image> chestImage;
    Ref<BuyButton> buyButton;
    std::vector<Ref<SeasonalEventPremiumPassUIItemSlot>> ItemSlots;
};

}  // namespace com::brenk::merge_game

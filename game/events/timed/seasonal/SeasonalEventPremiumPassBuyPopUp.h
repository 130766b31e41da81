#pragma once

#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadProgress.h"
#include "game/events/road/RoadReward.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

class SeasonalEvent;

// One of the presents that the pass brings, beside a `RoadReward`.
class SeasonalEventPremiumPassUIItemSlot : public Component {
public:
    void Show(const Road& road);

    FIELDS_OF(Component, index)

private:
    int index = 0;  // the place of its step on the road
};

// Sells the pass of the season that runs.
class SeasonalEventPremiumPassBuyPopUp : public BaseView {
public:
    void OnBuyButtonClick();

    void Init() override;
    void OnShowStart() override;

    FIELDS_OF(BaseView, dailyReward, timer, buyButton, ItemSlots)
    OPERATIONS(OnBuyButtonClick)

private:
    void OnPurchase(std::string productId);
    void OnBuyFailed(std::string productId);

    Ref<SeasonalEvent> season;
    Ref<RoadReward> dailyReward;
    Ref<TimerPill> timer;
    Ref<BuyButton> buyButton;
    std::vector<Ref<SeasonalEventPremiumPassUIItemSlot>> ItemSlots;
};

}  // namespace com::brenk::merge_game

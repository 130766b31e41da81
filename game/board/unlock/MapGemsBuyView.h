#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Asks whether to open an area for gems.
class MapGemsBuyView : public BaseView {
public:
    void ShowView(int gems, Callback onBought);

    void OnBuyButtonClick();
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView, price)
    OPERATIONS(OnBuyButtonClick, OnCloseButtonClick)

private:
    Ref<PriceButton> price;
    int gemsValue = 0;
    Callback successAction;
};

}  // namespace com::brenk::merge_game

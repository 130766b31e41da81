#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Asks once more before something is bought for gems, or for many coins. Who has too few gems is led to more, and finds
// the question still open.
class ItemBuyConformationView : public BaseView {
public:
    using BaseView::Show;
    // `successAction` is called once, right after the price is paid. It should carry what was agreed and belong to
    // somebody who stays: what lies in the window below may have changed meanwhile.
    void Show(const std::string& titleText, const std::string& lableText, int count, int price,
              const Picture& iconImage, Callback successAction, Counted in = Counted::Gems);

    void OnBuyButtonClick();
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView, titleText, infoMessageText, countText, icon, buyButton)
    OPERATIONS(OnBuyButtonClick, OnCloseButtonClick)

private:
    void OnSpent();

    Ref<Label> titleText;
    Ref<Label> infoMessageText;
    Ref<Label> countText;
    Ref<Image> icon;
    Ref<PriceButton> buyButton;
    Counted currency = Counted::Gems;
    int price = 0;
    Callback action;
};

}  // namespace com::brenk::merge_game

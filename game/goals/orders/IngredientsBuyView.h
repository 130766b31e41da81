#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Sells what a dish still lacks, for gems or an ad, so that it can be cooked at once.
class IngredientsBuyView : public BaseView {
public:
    using BaseView::Show;
    void Show(const OrderedMap<int, int>& needed, Callback onSuccess, bool isShowAd, const std::string& recipe);
    void Hide() override;

    void OnGemsButtonClick();
    void OnAdButtonClick();
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView, ingredientItem, itemParent, gemsButton, adButton)
    OPERATIONS(OnGemsButtonClick, OnAdButtonClick, OnCloseButtonClick)

private:
    void Fill(bool isShowAd);
    void Deliver();
    void OnAdShown(bool isSuccess);

    Template ingredientItem;
    Ref<GameObject> itemParent;
    Ref<PriceButton> gemsButton;
    Ref<GameObject> adButton;
    OrderedMap<int, int> ingredients;  // item id → how many are missing
    int gemsCount = 0;
    Callback onGemsSpendSuccess;
    std::string recipeName;
};

}  // namespace com::brenk::merge_game

/*
 * Asks the player to confirm a purchase, takes the price and then runs the caller's action. Show
 * sets out the offer, a click charges it, and OnSpent follows the payment and closes the window.
 */
#include "game/shop/market/ItemBuyConformationView.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(ItemBuyConformationView)

void ItemBuyConformationView::Show(const std::string& title, const std::string& lable, int count, int amount,
                                   const Picture& iconImage, Callback successAction, Counted in) {
    // Copies all arguments, since this is handed on as a callback and the references may be gone
    // when it runs.
    const auto fill = [=, this] {
        titleText->text = MergeLocalization::GetTranslate(title);
        infoMessageText->text = MergeLocalization::GetTranslate(lable);
        countText->text = Text("x ", Grouped(count));
        icon->picture = iconImage;
        currency = in;
        price = amount;
        buyButton->Ask(currency, price);
        action = successAction;
    };
    Show({this, fill});
}

void ItemBuyConformationView::OnBuyButtonClick() {
    CurrencyOf(currency).Add(-price, {this, &ItemBuyConformationView::OnSpent});
}

void ItemBuyConformationView::OnSpent() {
    // The member is emptied before the call, so that one payment uses up the action.
    std::exchange(action, {})();
    Hide();
}

}  // namespace com::brenk::merge_game

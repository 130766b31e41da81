#include "game/goals/orders/OrderView.h"

#include "game/goals/characters/Character.h"
#include "game/goals/orders/OrderSubView.h"
#include "game/goals/orders/RecipesSubView.h"

namespace com::brenk::merge_game {

REGISTER(OrderView)

void OrderView::Show(Character* character) {
    Show({this, [this, asked = Ref<Character>(character)] { whose = asked; }});
}

void OrderView::OnShowStart() {
    BaseView::OnShowStart();
    HideAllSubView();
    GetView<OrderSubView>()->Show(std::exchange(whose, nullptr).Get(), false);
    tabSelection->SetDefaultTab(0);
}

void OrderView::OnOrderButton() {
    HideAllSubView();
    ShowView<OrderSubView>();
}

void OrderView::OnRecipeButton() {
    if (GetView<RecipesSubView>()->IsActive()) return;
    HideAllSubView();
    ShowView<RecipesSubView>();
}

}  // namespace com::brenk::merge_game

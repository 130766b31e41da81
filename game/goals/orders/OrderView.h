#pragma once

#include "game/core/ui/TabSelection.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class Character;

// The kitchen: what the heroes wish for, and all dishes there are.
class OrderView : public BaseView {
public:
    using BaseView::Show;
    void Show(Character* character);  // whose order is seen; none: the first one's

    void OnOrderButton();
    void OnRecipeButton();

    void OnShowStart() override;
    int PresentCount() const override;  // dishes that are ready
    int NewsCount() const override;     // those that can be cooked

    FIELDS_OF(BaseView, tabSelection)
    OPERATIONS(OnOrderButton, OnRecipeButton)

private:
    Ref<TabSelection> tabSelection;
    Ref<Character> whose;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"
#include "game/hud/topbar/Counter.h"

namespace com::brenk::merge_game {

// How much dew the player has. A tap tells where it comes from.
class DewCounter : public Counter {
public:
    void OnIngredientButtonClick();

    void OnStarted() override;

    FIELDS_OF(Counter)
    OPERATIONS(OnIngredientButtonClick)

private:
    int Owned() const override;
    void OnChange();

    int known = 0;
};

// Ada tells of wells, and of who is thirsty.
class BlueBerryBasketInfoView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

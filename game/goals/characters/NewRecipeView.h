#pragma once

#include "game/core/views/BaseView.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

// Dishes that can be cooked from now on.
class NewRecipeView : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::vector<std::shared_ptr<RecipeConfig>>& recipes);

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

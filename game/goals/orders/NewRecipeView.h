#pragma once

#include "game/core/views/BaseView.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

// A new dish, on a card.
class RecipeCard : public Component {
public:
    void SetRecipeCard(const RecipeConfig& recipe);

    FIELDS_OF(Component, recipeSprite, recipeName)

private:
    Ref<Image> recipeSprite;
    Ref<Label> recipeName;
};

// Dishes that heroes wish for from now on.
class NewRecipeView : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::vector<Recipe>& recipes);

    FIELDS_OF(BaseView, recipeCard)

private:
    std::vector<Ref<RecipeCard>> recipeCard;
};

}  // namespace com::brenk::merge_game

/*
 * Shows newly available recipes on a fixed set of cards, filled when the window opens.
 */
#include "game/goals/orders/NewRecipeView.h"

namespace com::brenk::merge_game {

REGISTER(NewRecipeView)
REGISTER(RecipeCard)

void NewRecipeView::Show(const std::vector<Recipe>& recipes) {
    const auto fill = [=, this] {
        // Goes by cards, not recipes: with three cards and two recipes the third card is hidden,
        // and recipes beyond the last card are not shown.
        for (size_t i = 0; i < recipeCard.size(); ++i) {
            recipeCard[i]->object.SetActive(i < recipes.size());
            if (i < recipes.size()) recipeCard[i]->SetRecipeCard(*recipes[i]);
        }
    };
    Show({this, fill});
}

void RecipeCard::SetRecipeCard(const RecipeConfig& recipe) {
    recipeSprite->picture = recipe.Render();
    recipeName->text = recipe.DishName();
}

}  // namespace com::brenk::merge_game

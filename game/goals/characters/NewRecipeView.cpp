/*
 * Gives the view its own Show for a list of recipes.
 */
#include "game/goals/characters/NewRecipeView.h"

namespace com::brenk::merge_game {

void NewRecipeView::Show(const std::vector<std::shared_ptr<RecipeConfig>>&) { NotBuiltYet("NewRecipeView::Show"); }

}  // namespace com::brenk::merge_game

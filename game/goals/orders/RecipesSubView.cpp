/*
 * Lists the dishes by the level that unlocks them, and shows in a bubble what one of them takes.
 * `RecipesSubView` builds its items anew whenever it is shown. A tap on an open dish hands the
 * item to `IngredientsSubPopup`, which reads both its recipe and its place on the screen, while a
 * locked one answers with a message.
 */
#include "game/goals/orders/RecipesSubView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/orders/IngredientItem.h"

namespace com::brenk::merge_game {

REGISTER(RecipesSubView)
REGISTER(RecipeViewItem)
REGISTER(IngredientsSubPopup)

namespace {
constexpr float kMargin = 10;  // between the bubble and the window's edge
}

void RecipesSubView::Show() {
    SubView::Show();
    items->Clear();
    auto recipes = CharacterManager::Instance ? CharacterManager::Instance->RecipeConfigs() : std::vector<Recipe>();
    // Sorts a copy, so the manager's own list keeps its order. Being stable, it leaves dishes of
    // the same level as the manager has them.
    std::ranges::stable_sort(recipes, {}, [](auto& recipe) { return recipe->unlockLevel; });
    for (auto& recipe : recipes) items->Add<RecipeViewItem>().SetDetile(recipe);
}

// --- A dish ---

bool RecipeViewItem::IsLocked() const { return DataManager::Level().Value() < recipeConfig->unlockLevel; }

void RecipeViewItem::SetDetile(const Recipe& recipe) {
    recipeConfig = recipe;
    itemImage->picture = recipe->Render();
    // A dish with `unlockLevel` 5 is grey while the level's value is 4 and open from 5 on.
    itemImage->material = IsLocked() ? ResourceManager::Instance->GrayScaleMaterial() : nullptr;
    lockBg->SetActive(IsLocked());
}

void RecipeViewItem::OnItemClick() {
    if (!IsLocked()) return object.NeedAbove<BaseView>().GetView<IngredientsSubPopup>()->EnablePopup(*this);
    ToastMessageView::Tell(MergeLocalization::UnlockAtLevel(recipeConfig->unlockLevel), false);
}

// --- What it takes ---

// Below a dish of the upper half, above one of the lower.
void IngredientsSubPopup::EnablePopup(const RecipeViewItem& item) {
    ingredientItemParent->DestroyChildren();
    for (auto& [id, count] : item.RecipeConfig()->ingredients)
        ingredientItem.Copy(ingredientItemParent.Get()).Need<IngredientItem>().SetDetail(id, count, false);
    nameText->text = item.RecipeConfig()->DishName();
    timeText->text = Extension::FormateTimeSpanForDaysInTwoDigit(TimeSpan::Seconds(item.RecipeConfig()->timeInSeconds));

    Show();
    GameObject& bubble = *popupRect;
    // Setting the position and reading back the local one turns the dish's place into the
    // coordinates that the bubble is moved in.
    bubble.SetPosition(item.object.Position());
    const vec3 at = bubble.LocalPosition();
    const bool isBelow = at.y > 0;
    // In a window 400 wide, a bubble of 200 may move (400 - 200) / 2 - 10 = 90 to either side, so
    // for a dish at 150 it stops at 90. The window must be at least two margins wider than the
    // bubble, as `clamp` needs its lower bound not to exceed the upper.
    const float toSide = (Rect::Of(object)->Size().x - Rect::Of(bubble)->Size().x) / 2 - kMargin;
    const float x = std::clamp(at.x, -toSide, toSide);
    bubble.SetLocalPosition({x, at.y + (isBelow ? -offset : offset), at.z});
    bubble.SetLocalScale(vec3(0.4f));
    ScaleTo(bubble, 1, 0.2f).With(Ease::OutCubic);
    for (auto& arrow : {upArrowObject, downArrowObject}) {
        arrow->SetActive((arrow == upArrowObject) == isBelow);
        // The arrow makes up for what `clamp` took away, 150 - 90 = 60 in that example, and so
        // still points at the dish.
        arrow->SetLocalPosition({at.x - x, arrow->LocalPosition().y, 0});
    }
}

}  // namespace com::brenk::merge_game

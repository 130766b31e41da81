#pragma once

#include "game/core/views/SubView.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

// All dishes there are. Those to come are grey.
class RecipesSubView : public SubView {
public:
    void Show() override;

    FIELDS_OF(SubView, items)

private:
    Ref<ScrollList> items;
};

// A dish in that list.
class RecipeViewItem : public Component {
public:
    void SetDetile(const Recipe& recipe);
    void OnItemClick();
    const Recipe& RecipeConfig() const { return recipeConfig; }

    FIELDS_OF(Component, itemImage, lockBg)
    OPERATIONS(OnItemClick)

private:
    bool IsLocked() const;

    Ref<Image> itemImage;
    Ref<GameObject> lockBg;
    Recipe recipeConfig;
};

// What a dish takes: a bubble beside it, which any tap closes.
class IngredientsSubPopup : public SubView {
public:
    void EnablePopup(const RecipeViewItem& item);
    void DisablePopup() { Hide(); }

    FIELDS_OF(SubView, popupRect, upArrowObject, downArrowObject, nameText, timeText, ingredientItem,
              ingredientItemParent, offset)
    OPERATIONS(DisablePopup)

private:
    Ref<GameObject> popupRect;
    Ref<GameObject> upArrowObject;
    Ref<GameObject> downArrowObject;
    Ref<Label> nameText;
    Ref<Label> timeText;
    Template ingredientItem;
    Ref<GameObject> ingredientItemParent;
    float offset = 0;  // from the middle of the dish
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

class JuicerView;

// A juice that can be made: it is dragged from here into the juicer. A finger that rests on it sees what it takes.
class JuiceBottleLockSlotUI : public Component, public PressHandler, public DragHandler {
public:
    void SetSlot(const Recipe& recipe);

    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer& pointer) override;
    void OnDragStart(const Pointer& pointer) override;
    void OnDrag(const Pointer& pointer) override;
    void OnDragEnd(const Pointer& pointer) override;

    FIELDS_OF(Component, juiceImage, grayJuiceImage, levelUnlockText)

private:
    bool IsRecipeUnlock() const;
    JuicerView& View() const;

    Ref<Image> juiceImage;
    Ref<Image> grayJuiceImage;
    Ref<LocalizedLabel> levelUnlockText;
    Recipe recipeConfig;
};

// What a juice takes, and for how long.
class JuiceInfoUIslot : public Component {
public:
    void Show(const RecipeConfig& recipe);
    void Hide() { object.SetActive(false); }

    FIELDS_OF(Component, juiceInfoUIItem, juiceInfoTransform, titleText, buildTimeText)

private:
    Template juiceInfoUIItem;
    Ref<GameObject> juiceInfoTransform;
    Ref<Label> titleText;
    Ref<Label> buildTimeText;
};

// One ingredient of a juice: how many the player has, and how many the juice takes.
class JuiceInfoUIItem : public Component {
public:
    void Init(int itemId, int requiredCount);

    FIELDS_OF(Component, itemImage, itemCountText)

private:
    Ref<Image> itemImage;
    Ref<Label> itemCountText;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/ui/PriceButton.h"

namespace com::brenk::merge_game {

class JuicerItem;

// The juice that is being pressed, how long it still takes, and what it costs to have it now.
class JuiceBottleTimerSlotUI : public Component {
public:
    void SetSlot(JuicerItem& juicer);
    void Swallow();  // what was dropped into it
    void OnGemButtonClick();

    FIELDS_OF(Component, press, recipeIcon, recipeTimerParentGO, recipeTimer, gemButton, emptyText)
    OPERATIONS(OnGemButtonClick)

private:
    void ShowLeft(TimeSpan left);
    void OkAction();

    Ref<Animator> press;  // the juicer itself
    Ref<Image> recipeIcon;
    Ref<GameObject> recipeTimerParentGO;
    Ref<Label> recipeTimer;
    Ref<PriceButton> gemButton;
    Ref<GameObject> emptyText;  // seen while it has nothing to do
    Ref<JuicerItem> juicerItem;
    RoutineRun counting;
};

}  // namespace com::brenk::merge_game

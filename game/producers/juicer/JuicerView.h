#pragma once

#include "game/core/views/BaseView.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

class JuiceBottleLockSlotUI;
class JuiceBottleQueueSlotUI;
class JuiceBottleTimerSlotUI;
class JuiceInfoUIslot;
class JuicerItem;

// The picture that follows the finger while something is dragged to the juicer.
class UIDragItem : public Component {
public:
    void Init(const Picture& picture, vec3 from, Callback whenDropped);
    void SyncPositionWithMouse(const Pointer& pointer);
    void OnDragEnd();
    void HideSprite();

    FIELDS_OF(Component, itemImage, target)

private:
    static constexpr const char* SLOT_NAME = "JuiceSlot(DontChange)";

    Ref<Image> itemImage;
    Ref<GameObject> target;  // shines while something can be dropped there
    Callback dragEndAction;
};

// The window of a juicer: a juice that is dragged into it is pressed, or waits for its turn.
class JuicerView : public BaseView {
public:
    using BaseView::Show;
    void Show(JuicerItem& juicer);
    void Refresh(const JuicerItem& juicer);  // something about that one has changed

    void OnSlotDragBegin(const Recipe& recipe, const GameObject& from);
    UIDragItem& DragItem() const { return *uIDragItem; }
    JuiceInfoUIslot& Info() const { return *juiceInfoUIslot; }

    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, recipeSlot, recipeSlotParent, juiceBottleTimerSlotUI, juiceBottleQueueSlotUIs, uIDragItem,
              juiceInfoUIslot)

private:
    void SetView();
    void SetJuiceBottleLockedSlot();
    void OnDropped();

    Template recipeSlot;  // one for each juice
    Ref<GameObject> recipeSlotParent;
    std::vector<Ref<JuiceBottleLockSlotUI>> juiceBottleLockSlotUIs;
    Ref<JuiceBottleTimerSlotUI> juiceBottleTimerSlotUI;
    std::vector<Ref<JuiceBottleQueueSlotUI>> juiceBottleQueueSlotUIs;
    Ref<UIDragItem> uIDragItem;
    Ref<JuiceInfoUIslot> juiceInfoUIslot;

    Ref<JuicerItem> juicerItem;
    Recipe selectedRecipeConfig;  // is dragged
};

}  // namespace com::brenk::merge_game

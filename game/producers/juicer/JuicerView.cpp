/*
 * Shows the window of one juicer and takes orders by drag and drop. OnSlotDragBegin remembers the
 * recipe and hands its picture to UIDragItem, which calls back OnDropped only if the finger is let
 * go over a juice slot. OnDropped then checks the ingredients and passes the recipe to the
 * JuicerItem. SetView copies the state of the juicer into the slots, at the start of each showing
 * and whenever Refresh reports a change of the juicer on view.
 */
#include "game/producers/juicer/JuicerView.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/ui/UIRayUtility.h"
#include "game/producers/juicer/JuiceBottleLockSlotUI.h"
#include "game/producers/juicer/JuiceBottleQueueSlotUI.h"
#include "game/producers/juicer/JuiceBottleTimerSlotUI.h"
#include "game/producers/juicer/JuicerItem.h"

namespace com::brenk::merge_game {

REGISTER(JuicerView)
REGISTER(UIDragItem)

// --- What is seen ---

void JuicerView::Show(JuicerItem& juicer) {
    Show({this, [this, juicer = Ref(juicer)] { juicerItem = juicer; }});
}

void JuicerView::OnShowStart() {
    BaseView::OnShowStart();
    SetView();
}

void JuicerView::Refresh(const JuicerItem& juicer) {
    if (IsActive() && juicerItem == &juicer) SetView();
}

void JuicerView::SetView() {
    if (!juicerItem) return;
    SetJuiceBottleLockedSlot();
    juiceBottleTimerSlotUI->SetSlot(*juicerItem);
    for (size_t i = 0; i < juiceBottleQueueSlotUIs.size(); ++i)
        juiceBottleQueueSlotUIs[i]->SetSlot(*juicerItem, int(i));
}

// The slots themselves stay, since a finger may rest on one of them.
void JuicerView::SetJuiceBottleLockedSlot() {
    const auto& recipes = juicerItem->RecipeConfigs();
    // The list only grows: after a juicer with five recipes, one with three reuses the first three
    // slots and switches the other two off.
    while (juiceBottleLockSlotUIs.size() < recipes.size())
        juiceBottleLockSlotUIs.push_back(recipeSlot.Copy(recipeSlotParent.Get()).Need<JuiceBottleLockSlotUI>());
    for (size_t i = 0; i < juiceBottleLockSlotUIs.size(); ++i) {
        juiceBottleLockSlotUIs[i]->object.SetActive(i < recipes.size());
        if (i < recipes.size()) juiceBottleLockSlotUIs[i]->SetSlot(recipes[i]);
    }
}

void JuicerView::OnHideStart() {
    BaseView::OnHideStart();
    uIDragItem->HideSprite();
    juiceInfoUIslot->Hide();
}

// --- A juice is ordered ---

void JuicerView::OnSlotDragBegin(const Recipe& recipe, const GameObject& from) {
    selectedRecipeConfig = recipe;
    uIDragItem->Init(recipe->Render(), from.Position(), {this, &JuicerView::OnDropped});
}

void JuicerView::OnDropped() {
    // The choice is cleared before any check, so a refused drop leaves no recipe behind. A drop
    // elsewhere never gets here; the next drag overwrites the choice.
    const Recipe recipe = std::exchange(selectedRecipeConfig, nullptr);
    if (!recipe || !juicerItem) return;
    if (!recipe->IsIngredientSufficient()) return ToastMessageView::Tell("Not enough ingredients!");
    if (juicerItem->OnAddJuiceButton(*recipe)) juiceBottleTimerSlotUI->Swallow();
}

// --- Under the finger ---

void UIDragItem::Init(const Picture& picture, vec3 from, Callback whenDropped) {
    dragEndAction = std::move(whenDropped);
    itemImage->picture = picture;
    itemImage->object.SetPosition(from);
    itemImage->object.SetActive(true);
    target->SetActive(true);
    SoundManager::Play(SFXType::ObjectPick);
}

void UIDragItem::SyncPositionWithMouse(const Pointer& pointer) {
    if (itemImage->object.IsActive()) itemImage->object.SetPosition(vec3(pointer.position, 0));
}

void UIDragItem::OnDragEnd() {
    // Taken out first, because HideSprite empties dragEndAction. The picture is gone before the
    // callback runs.
    const Callback whenDropped = std::exchange(dragEndAction, {});
    HideSprite();
    if (UIRayUtility::IsPointerOverUIElement(SLOT_NAME)) whenDropped();
}

void UIDragItem::HideSprite() {
    dragEndAction = {};
    itemImage->object.SetActive(false);
    target->SetActive(false);
}

}  // namespace com::brenk::merge_game

/*
 * Shows one juice recipe as something to drag into the juicer, and the panel that tells what it
 * takes. SetSlot decides between the coloured and the grey look; pressing and dragging then go on
 * to the JuicerView above, which owns the info panel and the dragged picture. The panel builds one
 * row for each ingredient from a template each time it is shown.
 */
#include "game/producers/juicer/JuiceBottleLockSlotUI.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Extension.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/producers/juicer/JuicerView.h"

namespace com::brenk::merge_game {

REGISTER(JuiceBottleLockSlotUI)
REGISTER(JuiceInfoUIslot)
REGISTER(JuiceInfoUIItem)

JuicerView& JuiceBottleLockSlotUI::View() const { return object.NeedAbove<JuicerView>(); }

// An empty recipe counts as locked. With unlockLevel 4 the juice is still locked at a saved level
// of 4 and opens at 5, which SetSlot shows to the player as 4 + 2 = 6.
bool JuiceBottleLockSlotUI::IsRecipeUnlock() const {
    return recipeConfig && recipeConfig->unlockLevel < DataManager::Level().Value();
}

void JuiceBottleLockSlotUI::SetSlot(const Recipe& recipe) {
    recipeConfig = recipe;
    juiceImage->picture = grayJuiceImage->picture = recipe->Render();
    levelUnlockText->SetParameter(0, Text(recipe->unlockLevel + 2));  // it takes one more, and players count from 1
    grayJuiceImage->object.SetActive(!IsRecipeUnlock());
    levelUnlockText->object.SetActive(!IsRecipeUnlock());
}

// --- Fingers ---

void JuiceBottleLockSlotUI::OnPointerDown(const Pointer&) {
    SoundManager::Play(SFXType::UI_Tap);
    if (IsRecipeUnlock()) View().Info().Show(*recipeConfig);
}

void JuiceBottleLockSlotUI::OnPointerUp(const Pointer&) { View().Info().Hide(); }

void JuiceBottleLockSlotUI::OnDragStart(const Pointer&) {
    // The panel goes away even for a locked juice, before it is known whether a drag begins.
    View().Info().Hide();
    if (IsRecipeUnlock()) View().OnSlotDragBegin(recipeConfig, object);
}

void JuiceBottleLockSlotUI::OnDrag(const Pointer& pointer) { View().DragItem().SyncPositionWithMouse(pointer); }
void JuiceBottleLockSlotUI::OnDragEnd(const Pointer&) { View().DragItem().OnDragEnd(); }

// --- What it takes ---

void JuiceInfoUIslot::Show(const RecipeConfig& recipe) {
    titleText->text = MergeLocalization::GetTranslate(recipe.recipeName);
    buildTimeText->text = Extension::FormateTimeSpanForDaysInTwoDigit(TimeSpan::Seconds(recipe.timeInSeconds));
    // The same panel serves one recipe after another, so the rows of the last one have to go
    // before new ones are added.
    for (GameObject* old : juiceInfoTransform->Children()) old->DestroyNow();
    for (auto& [id, count] : recipe.ingredients)
        juiceInfoUIItem.Copy(juiceInfoTransform.Get()).Need<JuiceInfoUIItem>().Init(id, count);
    object.SetActive(true);
}

void JuiceInfoUIItem::Init(int itemId, int requiredCount) {
    itemImage->picture = ResourceManager::Instance->GetItemRender(itemId, 0);
    const int held = Ask(&InventoryManager::GetIngredientSize, itemId);
    // Only the held number turns red, and only when it is too small: 2 of 3 gives a red 2 followed
    // by /3, while 3 of 3 is plain.
    const std::string shown = held < requiredCount ? Text("<color=red>", held, "</color>") : std::to_string(held);
    itemCountText->text = Text(shown, "/", requiredCount);
}

}  // namespace com::brenk::merge_game

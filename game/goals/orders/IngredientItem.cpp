/*
 * Shows one ingredient of a recipe with its picture and the amount wanted, and on request the
 * amount held. SetDetail stores id and count first, because the text, the missing mark and the tap
 * all work from them and from the current stock.
 */
#include "game/goals/orders/IngredientItem.h"

#include "game/board/find/FindAction.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/goals/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

REGISTER(IngredientItem)

int IngredientItem::Held() const { return Ask(&InventoryManager::GetIngredientSize, ingredientId); }

void IngredientItem::SetDetail(int ingredientItemID, int newCount, bool isItemInProgress) {
    ingredientId = ingredientItemID;
    count = newCount;
    ingredientImage->picture = ResourceManager::Instance->GetItemRender(ingredientId, 0);
    object.SetActive(true);
    SetMaterial(isItemInProgress);
    SetCountText(isItemInProgress);
}

void IngredientItem::SetMaterial(bool isItemInProgress) { ingredientImage->color.a = isItemInProgress ? 0.5f : 1; }

void IngredientItem::SetCountText(bool isItemInProgress) {
    // An ingredient already in the pot is never marked missing, even though cooking may have
    // emptied the store.
    const bool isMissing = showExistCount && !isItemInProgress && Held() < count;
    // The count is hidden only for an item in progress that shows its stock; a plain "x3" stays
    // visible.
    countText->object.SetActive(!showExistCount || !isItemInProgress);
    if (missingMark) missingMark->SetActive(isMissing);
    // Holding 1 of 3 gives a red 1 before "/3"; holding 3 or more gives a green number.
    countText->text = showExistCount ? Text(isMissing ? "<color=red>" : "<color=#00cc44>", Held(), "</color>/", count)
                                     : Text("x", count);
}

void IngredientItem::PlayDefauleAnimation(vec3 potPosition) {
    if (!moveWithCurve) return;
    moveWithCurve->picture = ingredientImage->picture;
    // At most four pieces fly, however many the recipe takes.
    moveWithCurve->Animate(std::min(count, 4), potPosition);
}

void IngredientItem::OnFindClick() {
    // The stock is read at the tap, so nothing happens if enough has come in since the text was
    // set.
    if (!showExistCount || Held() >= count) return;
    if (!FindFood(ingredientId, Ask(&InventoryManager::GetCropOf, ingredientId)))
        ToastMessageView::Tell("Nothing on the island gives that yet");
}

}  // namespace com::brenk::merge_game

/*
 * Shows places of the bag and notices when somebody is pulled out of one. A press starts a routine
 * that waits until the finger has left the place, then hands over to MetaStorageItemOutMovment;
 * letting go earlier stops it. The count beside the button uses the same slot, so one can be
 * pulled from there too.
 */
#include "game/meta/storage/MetaStorageItemButtonSlot.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/meta/storage/MetaStorageItemOutMovment.h"
#include "game/meta/storage/MetaStorageManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaStorageItemButtonSlot)
REGISTER(MetaItemCountInfoButton)

void MetaStorageItemButtonSlot::ShowEmpty() {
    itemId = -1;
    iconImage->object.SetActive(false);
}

void MetaStorageItemButtonSlot::Show(int whose, int whoseLevel) {
    itemId = whose;
    level = whoseLevel;
    iconImage->object.SetActive(true);
    iconImage->picture = ResourceManager::Instance->GetItemRender(itemId, level);
}

// --- Pulled out ---

void MetaStorageItemButtonSlot::OnPointerDown(const Pointer& pointer) {
    // An empty place has the id -1 and can't be pulled.
    if (itemId >= 0) watching.Restart(WaitForPull(pointer.pressedAt));
}

Routine MetaStorageItemButtonSlot::WaitForPull(vec2 pressedAt) {
    while (!HasLeft(pressedAt)) co_await NextFrame();
    // The icon itself goes along, since the movement hides it and later shows it again.
    MetaStorageManager::Instance->object.Need<MetaStorageItemOutMovment>().Lift(itemId, level, *iconImage);
}

// In a list that moves to the side, only up or down leads out.
bool MetaStorageItemButtonSlot::HasLeft(vec2 pressedAt) const {
    const Rect& rect = *Rect::Of(object);
    const vec2 finger(Touches::PointerPosition()), way = glm::abs(finger - pressedAt);
    vec2 at = rect.FromScreen(finger, false);
    const auto* list = object.GetAbove<ScrollView>();
    if (list && list->content->Size().x > list->viewport->Size().x) {
        // Moving 40 across and 30 up still scrolls the list. With 30 across and 40 up, x is set to
        // 0 below, and only the height decides.
        if (way.x > way.y) return false;
        at.x = 0;
    }
    return !rect.Contains(at);
}

// --- Beside the button ---

void MetaItemCountInfoButton::Show(int whose, int whoseLevel, Component& who) {
    itemId = whose;
    level = whoseLevel;
    asker = who;
    // Nothing is shown for a count of 0; the next OnFrame then forgets who was asked for.
    if (MetaStorageManager::Instance->GetItemCount(itemId, level) <= 0) return;
    slot->Show(itemId, level);
    growth.Grow(object, vec3(1), 0.2f);
}

void MetaItemCountInfoButton::OnFrame() {
    const int count = MetaStorageManager::Instance->GetItemCount(itemId, level);
    itemCount->text = Text("x", count);
    if (asker && count > 0) return;
    if (itemId >= 0) growth.Shrink(object, 0.15f);
    // Forgetting the id makes the shrinking start once only, not in each frame after the asker has
    // gone or the last one was taken.
    itemId = -1;
}

}  // namespace com::brenk::merge_game

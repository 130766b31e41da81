/*
 * Derives from the state what is seen: the icon when wanted or done, the tick when done, the
 * question mark when unknown, and none of them when empty.
 */
#include "game/core/ui/ItemSlot.h"

namespace com::brenk::merge_game {

REGISTER(ItemSlot)

void ItemSlot::Show(SlotState newState, const Picture& item) {
    state = newState;
    icon->picture = item;
    icon->color.a = state == SlotState::Wanted ? 0.45f : 1;
    icon->object.SetActive(state == SlotState::Wanted || state == SlotState::Done);
    tick->SetActive(state == SlotState::Done);
    question->SetActive(state == SlotState::Unknown);
}

}  // namespace com::brenk::merge_game

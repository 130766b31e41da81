#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

enum class SlotState { Empty, Wanted, Done, Unknown };

// A place for an item in a window: pale while it is wanted, with a tick when it is there.
class ItemSlot : public Component {
public:
    void Show(SlotState state, const Picture& item = {});

    void OnStarted() override { Show(state, icon->picture); }

    FIELDS_OF(Component, state, icon, tick, question)

private:
    SlotState state = SlotState::Empty;
    Ref<Image> icon;
    Ref<GameObject> tick;
    Ref<GameObject> question;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A section of a wheel: what can be won there, and how much of it.
class SpinWheelSlot : public Component {
public:
    void Show(const Picture& picture, int amount) {
        icon->picture = picture;
        amountText->text = amount > 1 ? Text("x", amount) : "";
    }

    FIELDS_OF(Component, icon, amountText)

private:
    Ref<Image> icon;
    Ref<Label> amountText;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A section of a wheel: what can be won there, and how much of it.
class SpinWheelSlot : public Component {
public:
    void Show(const Picture& picture, int amount) {
        icon->picture = picture;
        icon->object.SetLocalScale(vec3(amount > 1 ? 1 : 1.4f));  // a single thing needs no number
        amountText->text = amount > 1 ? Text("x", amount) : "";
    }

    FIELDS_OF(Component, icon, amountText)

private:
    Ref<Image> icon;
    Ref<Label> amountText;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/presentation/bars/RectFillBar.h"

namespace com::brenk::merge_game {

// How many of the keys that an area takes the player has.
class MagicWandInfoPopupView : public Component {
public:
    void Show(int current, int total);
    void Hide() { object.SetActive(false); }

    FIELDS_OF(Component, fillBar, numText)

private:
    Ref<RectFillBar> fillBar;
    Ref<Label> numText;
};

}  // namespace com::brenk::merge_game

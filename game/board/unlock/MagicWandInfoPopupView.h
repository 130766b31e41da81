#pragma once

#include "game/core/ui/RectFillBar.h"
#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// How many of the keys that an area takes the player has.
class MagicWandInfoPopupView : public Component {
public:
    void Show(int current, int total);
    void Hide() { growth.Shrink(object, kSeconds); }

    FIELDS_OF(Component, fillBar, numText)

private:
    static constexpr float kSeconds = 0.3f;
    Growth growth;
    Ref<RectFillBar> fillBar;
    Ref<Label> numText;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Tells what an item is while the finger rests on it.
class AreaToastMessageView : public BaseView {
public:
    void Show(int itemId, int level, bool isLocked);
    void ResetView();

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

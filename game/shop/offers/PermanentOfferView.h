#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The offer that is always there, with a page for energy, gems and coins each.
class PermanentOfferView : public BaseView {
public:
    void ShowSlot(int index);

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The shop for gems.
class GemsShopView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

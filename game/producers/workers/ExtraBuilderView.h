#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Offers more workers for some days.
class ExtraBuilderView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// What stands around the board of an active event.
class ActiveEventMainView : public BaseView {
public:
    void SetTravelNotification(bool isActive);

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The pantry: what the player has of each ingredient, juice and water. Dragons are fetched there as well.
class InventoryView : public BaseView {
public:
    int NewsCount() const override;

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

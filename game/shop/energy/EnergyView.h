#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The energy popup: its shop on tab 0, offers on the others.
class EnergyView : public BaseView {
public:
    void Show(int tab);

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

// A small hint beside a button around the island. It leaves the popup of an item open.
class MainViewToastPopup : public BaseItemPopup {
public:
    bool AddToLastOpenView() const override { return false; }

    FIELDS_OF(BaseItemPopup)
};

}  // namespace com::brenk::merge_game

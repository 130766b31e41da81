#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class Character;

// What the characters can be asked to cook.
class OrderView : public BaseView {
public:
    using BaseView::Show;
    void Show(Character* whose);  // none: the first one

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game

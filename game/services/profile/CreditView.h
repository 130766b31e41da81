#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Who did what, in lines that rise. A finger holds them.
class CreditView : public BaseView {
public:
    void OnShowStart() override;
    void OnFrame() override;

    FIELDS_OF(BaseView, transformContent, moveSpeed, canMove, moveDirection)

private:
    Ref<Rect> transformContent;
    float moveSpeed = 60;
    bool canMove = true;
    vec2 moveDirection{0, 1};
    std::optional<vec2> start;
};

}  // namespace com::brenk::merge_game

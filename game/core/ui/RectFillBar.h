#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

enum class FillAxis { Horizontal, Vertical };

// A bar that grows along one axis. Unlike a filled picture it keeps its round end.
class RectFillBar : public Component {
public:
    float FillAmount = 0;     // setting it alone changes nothing that is seen
    void Fill(float amount);  // from 0 to 1
    void SetWith() { width = rectTransform->Size().x; }

    FIELDS_OF(Component, rectTransform, axis, width, height)
    OPERATIONS(Fill)

private:
    Ref<Rect> rectTransform;
    FillAxis axis = FillAxis::Horizontal;
    float width = 0;  // when it is full, as the next one
    float height = 0;
};

}  // namespace com::brenk::merge_game

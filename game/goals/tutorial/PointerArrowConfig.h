#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

enum class ArrowDirection { Left = 0, Right = 1, Up = 2, Down = 3 };

enum class TextAnchor {
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight
};

// An arrow beside a button, that bounces towards it until it is hidden.
class PointerArrowConfig : public Component {
public:
    bool IsActive() const { return mainRect->object.IsActive(); }
    void Show(TextAnchor anchor, vec3 anchorPosition);
    void Hide();

    FIELDS_OF(Component, mainRect, arrow, animationPosition, animationCurve)

private:
    Ref<Rect> mainRect;
    Ref<Rect> arrow;
    vec3 animationPosition{0};
    Curve animationCurve;
    Tween animationTween;
};

}  // namespace com::brenk::merge_game

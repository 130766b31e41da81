#pragma once

#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

// A finger that points at something on the board, and bobs.
class TutorialPointer : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(vec3 at, float rotation);
    void OnFrame() override;
    void Hide(Callback onHideComplete) override;
    bool AddToLastOpenView() const override { return false; }

    FIELDS_OF(BaseItemPopup, popupRect, pointerRect, duration, animationCurve)

private:
    Ref<GameObject> popupRect;
    Ref<Rect> pointerRect;
    float duration = 1;
    Curve animationCurve;
    vec3 offset{0};
    Tween animationTween;
};

}  // namespace com::brenk::merge_game

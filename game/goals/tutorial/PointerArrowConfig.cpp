/*
 * Places a pointer arrow at a given position and loops its slide until it is hidden.
 */
#include "game/goals/tutorial/PointerArrowConfig.h"

namespace com::brenk::merge_game {

REGISTER(PointerArrowConfig)

void PointerArrowConfig::Show(TextAnchor, vec3 anchorPosition) {
    object.SetLocalScale(vec3(1));
    if (IsActive()) return;
    mainRect->object.SetActive(true);
    mainRect->SetPosition3D(anchorPosition);
    animationTween = SlideTo(arrow, vec2(animationPosition), 1).With(animationCurve).Loop();
}

void PointerArrowConfig::Hide() {
    animationTween.Kill();
    // The killed slide may leave the arrow midway; the next one starts from rest.
    arrow->SetPosition(vec2(0));
    mainRect->object.SetActive(false);
}

}  // namespace com::brenk::merge_game

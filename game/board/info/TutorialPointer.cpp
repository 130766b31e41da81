#include "game/board/info/TutorialPointer.h"

namespace com::brenk::merge_game {

REGISTER(TutorialPointer)

namespace {
constexpr float kBob = 0.7f;
}

void TutorialPointer::Show(vec3 offset, float rotation, const std::string&) {
    Show();
    popupRect->SetLocalPosition(offset);
    popupRect->SetLocalRotation({35, -45, rotation});
    animationTween.Kill();
    pointerRect->SetPosition(vec2(0));
    animationTween = SlideTo(pointerRect, {0, kBob}, duration).With(animationCurve).Loop();
}

void TutorialPointer::Hide(Callback onHideComplete) {
    animationTween.Kill();
    BaseItemPopup::Hide(std::move(onHideComplete));
}

}  // namespace com::brenk::merge_game

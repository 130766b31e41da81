#include "game/board/info/TutorialPointer.h"

#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

REGISTER(TutorialPointer)

namespace {
constexpr float kBob = 0.7f;
}

void TutorialPointer::Show(vec3 at, float rotation) {
    Show();
    offset = at;
    popupRect->SetLocalRotation({35, -45, rotation});
    animationTween.Kill();
    pointerRect->SetPosition(vec2(0));
    animationTween = SlideTo(pointerRect, {0, kBob}, duration).With(animationCurve).Loop();
}

// While the thing asks something, the finger points at the answer, which isn't as high as the thing may be.
void TutorialPointer::OnFrame() {
    const auto* item = object.GetAbove<BaseItem>();
    const bool isAsking = item && LastOpenPopup && LastOpenPopup->object.GetAbove<BaseItem>() == item;
    const auto* answer = isAsking ? LastOpenPopup->object.GetBelow<Button>() : nullptr;
    const vec3 beside(offset.x, 0, offset.z);
    popupRect->SetLocalPosition(answer ? object.ToLocal(answer->object.Position()) + beside : offset);
}

void TutorialPointer::Hide(Callback onHideComplete) {
    animationTween.Kill();
    BaseItemPopup::Hide(std::move(onHideComplete));
}

}  // namespace com::brenk::merge_game

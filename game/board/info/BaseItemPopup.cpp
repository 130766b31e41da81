#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

REGISTER(BaseItemPopup)

namespace {
constexpr float kPopupSeconds = 0.15f;
}

void BaseItemPopup::Show() {
    object.SetActive(true);
    if (LastOpenPopup && LastOpenPopup != this && AddToLastOpenView()) LastOpenPopup->Hide();
    KillAllTween();
    object.SetLocalScale(vec3(0));
    showTween = ScaleTo(object, animationScale, kPopupSeconds).With(Ease::InOutExpo);
    if (AddToLastOpenView()) LastOpenPopup = this;
}

void BaseItemPopup::Hide(Callback onHideComplete) {
    KillAllTween();
    const auto switchOff = [=, this] {
        object.SetActive(false);
        if (LastOpenPopup == this) LastOpenPopup = nullptr;
        onHideComplete();
    };
    hideTween = ScaleTo(object, 0, kPopupSeconds).With(Ease::InOutExpo).Then({this, switchOff});
}

void BaseItemPopup::KillAllTween() {
    showTween.Kill();
    hideTween.Kill();
}

void BaseItemPopup::HideItemLastView() {
    if (const auto last = std::exchange(LastOpenPopup, nullptr)) last->Hide();
}

}  // namespace com::brenk::merge_game

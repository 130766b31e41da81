#include "game/board/clouds/RemoveCloudPopupView.h"

namespace com::brenk::merge_game {

REGISTER(RemoveCloudPopupView)

void RemoveCloudPopupView::Show() {
    KillAllTween();
    object.SetActive(true);
    showTween = ScaleTo(object, 1, 0.3f).With(Ease::InOutExpo);
}

void RemoveCloudPopupView::Hide() {
    KillAllTween();
    const auto switchOff = [this] { object.SetActive(false); };
    hideTween = ScaleTo(object, 0, 0.3f).With(Ease::InOutExpo).Then({this, switchOff});
}

void RemoveCloudPopupView::KillAllTween() {
    showTween.Kill();
    hideTween.Kill();
}

}  // namespace com::brenk::merge_game

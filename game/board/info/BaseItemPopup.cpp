#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

REGISTER(BaseItemPopup)

namespace {
constexpr float kPopupSeconds = 0.15f;
}

void BaseItemPopup::Show() {
    object.SetActive(true);
    if (LastOpenPopup && LastOpenPopup != this && AddToLastOpenView()) LastOpenPopup->Hide();
    object.SetLocalScale(vec3(0));
    growth.Grow(object, animationScale, kPopupSeconds);
    if (AddToLastOpenView()) LastOpenPopup = this;
}

void BaseItemPopup::Hide(Callback onHideComplete) {
    const auto leave = [=, this] {
        if (LastOpenPopup == this) LastOpenPopup = nullptr;
        onHideComplete();
    };
    growth.Shrink(object, kPopupSeconds, {this, leave});
}

void BaseItemPopup::HideItemLastView() {
    if (const auto last = std::exchange(LastOpenPopup, nullptr)) last->Hide();
}

}  // namespace com::brenk::merge_game

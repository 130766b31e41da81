#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

REGISTER(BaseItemPopup)

namespace {
constexpr float kPopupSeconds = 0.15f;
constexpr float kEdge = 12;       // to the sides of the screen
constexpr float kCounters = 100;  // and to its top, below what is counted there
}  // namespace

void BaseItemPopup::Show() {
    object.SetActive(true);
    if (LastOpenPopup && LastOpenPopup != this && AddToLastOpenView()) LastOpenPopup->Hide();
    if (AddToLastOpenView()) StayInView();
    object.SetLocalScale(vec3(0));
    growth.Grow(object, animationScale, kPopupSeconds);
    if (AddToLastOpenView()) LastOpenPopup = this;
}

// Over an item at the edge of the screen it stands aside, so that all of it can be read.
void BaseItemPopup::StayInView() {
    const Camera* camera = Camera::Main();
    const auto* canvas = object.GetBelow<Canvas>();
    if (!camera || !canvas || !canvas->isInWorld) return;
    if (!place) place = object.LocalPosition();
    object.SetLocalPosition(*place);
    object.SetLocalScale(animationScale);

    const Rect& panel = *Rect::Of(canvas->object);
    const vec2 least(camera->WorldToScreen(panel.object.ToWorld(vec3(panel.Min(), 0))));
    const vec2 most(camera->WorldToScreen(panel.object.ToWorld(vec3(panel.Max(), 0))));
    const float unit = Screen::PixelsPerUnit();
    const vec2 room = Screen::Size() - unit * vec2(kEdge, kCounters);
    const vec2 aside = glm::max(unit * kEdge - least, 0.f) - glm::max(most - room, 0.f);
    const vec2 inWorld = aside * 2.f * camera->Reach() / Screen::Size();
    object.SetPosition(object.Position() + inWorld.x * camera->object.Right() + inWorld.y * camera->object.Up());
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

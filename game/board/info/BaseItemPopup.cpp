#include "game/board/info/BaseItemPopup.h"

#include "game/board/items/BaseItem.h"
#include "game/presentation/effects/FreeRoom.h"

namespace com::brenk::merge_game {

REGISTER(BaseItemPopup)

namespace {
constexpr float kPopupSeconds = 0.2f;
constexpr float kCovered = 0.6f;  // how far a popup may sink over its item and still point at it
constexpr float kTipToCorner = 0.3f;
constexpr float kCellsAcross = 7;  // the shorter side of the screen: from farther away popups keep their size

// However small the board is seen, a thumb finds the buttons.
float LargerFromAfar() {
    const Camera* camera = Camera::Main();
    if (!camera) return 1;
    const vec2 screen = Screen::Size();
    const float cell = 0.5f * screen.y / camera->Reach().y;
    return std::max(1.f, std::min(screen.x, screen.y) / (kCellsAcross * cell));
}

// Whether any of the item to which the popup belongs is on the screen, or only just beside it.
bool IsOnScreen(const GameObject& popup) {
    constexpr float kPart = 0.05f;  // of the screen
    const auto* item = popup.GetAbove<BaseItem>();
    const auto* touched = item ? item->object.GetBelow<BoxCollider>() : nullptr;
    const GameObject& body = touched ? touched->object : item ? item->object : popup;
    const vec3 middle = touched ? touched->Center() : vec3(0), reach = touched ? touched->Size() / 2.f : vec3(0);
    const vec2 one(Camera::Main()->WorldToViewport(body.ToWorld(middle - reach)));
    const vec2 other(Camera::Main()->WorldToViewport(body.ToWorld(middle + reach)));
    const vec2 at = glm::clamp(vec2(0.5f), glm::min(one, other), glm::max(one, other));
    return glm::distance(at, glm::clamp(at, vec2(0), vec2(1))) < kPart;
}

}  // namespace

void BaseItemPopup::Show() {
    object.SetActive(true);
    shownAt = Clock::RealTime();
    if (LastOpenPopup && LastOpenPopup != this && AddToLastOpenView()) LastOpenPopup->Hide();
    const auto* canvas = object.GetBelow<Canvas>();
    const bool isOnBoard = AddToLastOpenView() && canvas && canvas->isInWorld;
    const vec3 open = animationScale * (isOnBoard ? LargerFromAfar() : 1);
    if (AddToLastOpenView()) StayInView(open);
    object.SetLocalScale(vec3(0));
    growth.Grow(object, open, kPopupSeconds);
    if (AddToLastOpenView()) LastOpenPopup = this;
}

bool BaseItemPopup::LeavesRoom() {
    constexpr float kMuch = 1.5f;
    return LargerFromAfar() < kMuch;
}

// Over an item at the edge of the screen a popup stands aside, so that all of it can be read and tapped. Its tip still
// points at the item.
void BaseItemPopup::StayInView(vec3 scale) {
    const Camera* camera = Camera::Main();
    const auto* canvas = object.GetBelow<Canvas>();
    if (!camera || !canvas || !canvas->isInWorld) return;
    if (!place) place = object.LocalPosition();
    object.SetLocalPosition(*place);
    object.SetLocalScale(scale);
    if (!IsOnScreen(object)) return;

    const Rect& panel = *Rect::Of(canvas->object);
    const vec3 before = panel.object.Position(), way = WayToFreeRoom(panel);
    object.SetPosition(object.Position() + way);

    GameObject* tip = panel.object.Child("Tip");
    if (!tip) return;
    const float reach = panel.Size().x / 2 - kTipToCorner;
    Rect& place = *Rect::Of(*tip);
    place.SetPosition({std::clamp(panel.object.ToLocal(before).x, -reach, reach), place.Position().y});
    tip->SetActive(glm::dot(way, camera->object.Up()) > -kCovered);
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

bool BaseItemPopup::HasJustOpenedOver(const BaseItem& item) {
    constexpr double kDoubleTap = 0.3;
    return LastOpenPopup && LastOpenPopup->object.GetAbove<BaseItem>() == &item &&
           Clock::RealTime() - LastOpenPopup->shownAt < kDoubleTap;
}

}  // namespace com::brenk::merge_game

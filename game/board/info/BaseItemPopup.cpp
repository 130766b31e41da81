#include "game/board/info/BaseItemPopup.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/hud/MainView.h"

namespace com::brenk::merge_game {

REGISTER(BaseItemPopup)

namespace {
constexpr float kPopupSeconds = 0.15f;
constexpr float kGap = 12;        // to the edges of the screen, and to the buttons there
constexpr float kCovered = 0.6f;  // how far a popup may sink over its item and still point at it
constexpr float kTipToCorner = 0.3f;
constexpr float kCellsAcross = 7;  // the shorter side of the screen: from farther away popups keep their size

struct Part {
    vec2 least, most;  // of the screen, in pixels
    vec2 Middle() const { return (least + most) * 0.5f; }
};

std::vector<Part> ButtonsAroundTheBoard() {
    std::vector<Part> all;
    const auto* hud = GameplayUIManager::Find<MainView>();
    if (!hud) return all;
    for (const Button* button : hud->object.GetAllBelow<Button>()) {
        const Rect& rect = *Rect::Of(button->object);
        if (!button->IsActive()) continue;
        all.push_back(
            {vec2(button->object.ToWorld(vec3(rect.Min(), 0))), vec2(button->object.ToWorld(vec3(rect.Max(), 0)))});
    }
    return all;
}

// How far a popup has to move to be clear of the edges of the screen, of the buttons along the top and of those at the
// sides.
vec2 WayToFreeRoom(Part popup) {
    const std::vector<Part> buttons = ButtonsAroundTheBoard();
    const vec2 screen = Screen::Size();
    const float gap = kGap * Screen::PixelsPerUnit();

    float top = screen.y - gap;
    for (const Part& button : buttons)
        if (button.Middle().y > 0.9f * screen.y) top = std::min(top, button.least.y - gap);
    const float down = std::max(popup.most.y - top, 0.f);

    float left = gap, right = screen.x - gap;
    for (const Part& button : buttons) {
        if (button.least.y > popup.most.y - down || button.most.y < popup.least.y - down) continue;
        if (button.Middle().x < 0.25f * screen.x) left = std::max(left, button.most.x + gap);
        if (button.Middle().x > 0.75f * screen.x) right = std::min(right, button.least.x - gap);
    }
    return {std::max(left - popup.least.x, 0.f) - std::max(popup.most.x - right, 0.f), -down};
}

}  // namespace

void BaseItemPopup::Show() {
    object.SetActive(true);
    if (LastOpenPopup && LastOpenPopup != this && AddToLastOpenView()) LastOpenPopup->Hide();
    const vec3 open = animationScale * (AddToLastOpenView() ? LargerFromAfar() : 1);
    if (AddToLastOpenView()) StayInView(open);
    object.SetLocalScale(vec3(0));
    growth.Grow(object, open, kPopupSeconds);
    if (AddToLastOpenView()) LastOpenPopup = this;
}

// However small the board is seen, a thumb finds the buttons.
float BaseItemPopup::LargerFromAfar() const {
    const Camera* camera = Camera::Main();
    const auto* canvas = object.GetBelow<Canvas>();
    if (!camera || !canvas || !canvas->isInWorld) return 1;
    const vec2 screen = Screen::Size();
    const float cell = 0.5f * screen.y / camera->Reach().y;
    return std::max(1.f, std::min(screen.x, screen.y) / (kCellsAcross * cell));
}

// Over an item at the edge of the screen it stands aside, so that all of it can be read and tapped. Its tip still
// points at the item.
void BaseItemPopup::StayInView(vec3 scale) {
    const Camera* camera = Camera::Main();
    const auto* canvas = object.GetBelow<Canvas>();
    if (!camera || !canvas || !canvas->isInWorld) return;
    if (!place) place = object.LocalPosition();
    object.SetLocalPosition(*place);
    object.SetLocalScale(scale);

    const Rect& panel = *Rect::Of(canvas->object);
    const vec2 way = WayToFreeRoom({vec2(camera->WorldToScreen(panel.object.ToWorld(vec3(panel.Min(), 0)))),
                                    vec2(camera->WorldToScreen(panel.object.ToWorld(vec3(panel.Max(), 0))))});
    const vec2 inWorld = way * 2.f * camera->Reach() / Screen::Size();
    const vec3 before = panel.object.Position();
    object.SetPosition(object.Position() + inWorld.x * camera->object.Right() + inWorld.y * camera->object.Up());

    GameObject* tip = panel.object.Child("Tip");
    if (!tip) return;
    const float reach = panel.Size().x / 2 - kTipToCorner;
    Rect& place = *Rect::Of(*tip);
    place.SetPosition({std::clamp(panel.object.ToLocal(before).x, -reach, reach), place.Position().y});
    tip->SetActive(inWorld.y > -kCovered);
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

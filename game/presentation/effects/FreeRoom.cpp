/*
 * Compares things over the board with the Hud's buttons, and for IsCovered() with the floating
 * texts too, all as rectangles in pixels. WayToFreeRoom() projects the panel, lets WayOnScreen()
 * find the shift and turns it back into world units along the camera's axes. Without a main camera
 * the answers are no shift and not covered.
 */
#include "game/presentation/effects/FreeRoom.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

namespace {

constexpr float kGap = 12;  // to the edges of the screen, and to the buttons there

struct Part {
    vec2 least, most;  // of the screen, in pixels
    vec2 Middle() const { return (least + most) * 0.5f; }
};

// Takes world positions as pixels, so the object has to be on a canvas laid out in screen pixels.
Part PartOf(const GameObject& object) {
    const Rect& rect = *Rect::Of(object);
    return {vec2(object.ToWorld(vec3(rect.Min(), 0))), vec2(object.ToWorld(vec3(rect.Max(), 0)))};
}

// On every board the buttons stand in "Hud".
std::vector<Part> ButtonsAroundTheBoard() {
    const GameObject* hud = GameplayUIManager::Instance ? GameplayUIManager::Instance->object.Child("Hud") : nullptr;
    std::vector<Part> all;
    if (!hud) return all;
    for (const Button* button : hud->GetAllActiveBelow<Button>()) all.push_back(PartOf(button->object));
    return all;
}

std::vector<Part> FloatingTexts() {
    std::vector<Part> all;
    if (const auto* toasts = GameplayUIManager::Find<ToastMessageView>())
        for (const auto* toast : toasts->object.GetAllActiveBelow<ToastMessageWithImage>())
            all.push_back(PartOf(toast->object));
    return all;
}

vec2 WayOnScreen(Part popup) {
    const std::vector<Part> buttons = ButtonsAroundTheBoard();
    const vec2 screen = Screen::Size();
    const float gap = kGap * Screen::PixelsPerUnit();

    float top = screen.y - gap;
    // Only buttons centred in the top tenth lower the limit: on a screen 2000 pixels high, those
    // above 1800.
    for (const Part& button : buttons)
        if (button.Middle().y > 0.9f * screen.y) top = std::min(top, button.least.y - gap);
    // A popup reaching up to 1950 under a limit of 1800 goes down by 150; one below the limit
    // stays at its height.
    const float down = std::max(popup.most.y - top, 0.f);

    float left = gap, right = screen.x - gap;
    for (const Part& button : buttons) {
        // Tested at the height the popup has after moving down; buttons wholly above or below it
        // there take no room at the sides.
        if (button.least.y > popup.most.y - down || button.most.y < popup.least.y - down) continue;
        if (button.Middle().x < 0.25f * screen.x) left = std::max(left, button.most.x + gap);
        if (button.Middle().x > 0.75f * screen.x) right = std::min(right, button.least.x - gap);
    }
    // A popup 30 pixels past the left limit and clear of the right one moves 30 to the right.
    return {std::max(left - popup.least.x, 0.f) - std::max(popup.most.x - right, 0.f), -down};
}

}  // namespace

vec3 WayToFreeRoom(const Rect& panel) {
    const Camera* camera = Camera::Main();
    if (!camera) return vec3(0);
    const vec2 way = WayOnScreen({vec2(camera->WorldToScreen(panel.object.ToWorld(vec3(panel.Min(), 0)))),
                                  vec2(camera->WorldToScreen(panel.object.ToWorld(vec3(panel.Max(), 0))))});
    // Twice Reach() spans the whole screen, so a way of a tenth of the screen becomes a fifth of
    // Reach().
    const vec2 inWorld = way * 2.f * camera->Reach() / Screen::Size();
    return inWorld.x * camera->object.Right() + inWorld.y * camera->object.Up();
}

bool IsCovered(vec3 middle, float reach) {
    const Camera* camera = Camera::Main();
    if (!camera) return false;
    const vec2 at(camera->WorldToScreen(middle)), around = reach * Screen::Size() / (2.f * camera->Reach());
    // Clamping leaves the point unchanged just when it lies within the part widened by the reach,
    // edges included.
    const auto covers = [=](const Part& part) { return at == glm::clamp(at, part.least - around, part.most + around); };
    return std::ranges::any_of(ButtonsAroundTheBoard(), covers) || std::ranges::any_of(FloatingTexts(), covers);
}

}  // namespace com::brenk::merge_game

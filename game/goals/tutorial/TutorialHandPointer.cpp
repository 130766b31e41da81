/*
 * Moves a hand, with or without an item picture, from one place to another in an endless loop.
 * Glide starts the Repeat routine, which runs PressIn beside itself at the start of a turn and
 * checks in each frame of the movement whether the player drags. Both pictures fade together
 * through SetVisiable.
 */
#include "game/goals/tutorial/TutorialHandPointer.h"

#include "game/board/movement/ItemMovementHelper.h"

namespace com::brenk::merge_game {

REGISTER(TutorialHandPointer)

namespace {
constexpr float kFade = 0.1f;
constexpr float kPressed = 1.5f;  // how much larger the hand is before it comes down
bool IsPlayerDragging() { return Ask(&ItemMovementHelper::IsAnyItemPicked); }

template <class Does> void WithPicture(GameObject& part, Does does) {
    if (auto* onBoard = part.Get<SpriteRenderer>()) return does(*onBoard);
    does(part.Need<Image>());
}
}  // namespace

void TutorialHandPointer::SetHandItem(const Picture& picture) {
    itemSpriteRenderer->SetActive(bool(picture));
    WithPicture(*itemSpriteRenderer, [&](auto& part) { part.picture = picture; });
}

void TutorialHandPointer::SetVisiable(bool visible) {
    if (isVisible == visible) return;
    isVisible = visible;
    for (GameObject* each : {itemSpriteRenderer.Get(), handSpriteRenderer.Get()})
        WithPicture(*each, [=](auto& part) { FadeTo(part, visible, kFade); });
}

void TutorialHandPointer::HideWhileDragging() { SetVisiable(!IsPlayerDragging()); }

void TutorialHandPointer::Glide(Way way, Curve curve, std::function<void(Way&)> onRepeat) {
    // The flag and the alpha are reset together, so that the first SetVisiable(true) sees a change
    // and fades the hand in.
    isVisible = false;
    for (GameObject* each : {itemSpriteRenderer.Get(), handSpriteRenderer.Get()})
        WithPicture(*each, [](auto& part) { part.color.a = 0; });
    gliding.Restart(Repeat(way, std::move(curve), std::move(onRepeat)));
}

void TutorialHandPointer::Leave(Callback onGone) {
    // Stopped before the fade, since a running loop would show the hand again.
    gliding.Stop();
    SetVisiable(false);
    DelayInGameTime(kFade, std::move(onGone));
}

Routine TutorialHandPointer::Repeat(Way way, Curve curve, std::function<void(Way&)> onRepeat) {
    for (;;) {
        object.SetPosition(way.from);
        HideWhileDragging();
        if (!IsPlayerDragging()) {
            pressing.Restart(PressIn());
            co_await Seconds(0.25f);
        }
        for (float t = 0; t < 1;) {
            co_await NextFrame();
            t += Clock::FrameTime();
            // The curve may overshoot, but the clamp keeps the hand between both ends.
            object.SetPosition(way.from + (way.to - way.from) * glm::clamp(curve(t), 0.f, 1.f));
            HideWhileDragging();
        }
        co_await Seconds(0.5f);
        SetVisiable(false);
        // Longer than the fade of 0.1, so the hand is out of sight before it jumps back.
        co_await Seconds(0.2f);
        if (onRepeat) onRepeat(way);
    }
}

Routine TutorialHandPointer::PressIn() {
    const auto show = [this](const Picture& hand) {
        WithPicture(*handSpriteRenderer, [&](auto& part) { part.picture = hand; });
    };
    show(handUpSprite);
    for (float u = 0; u < 1;) {
        co_await NextFrame();
        // Five times the frame time makes the press last 0.2 seconds, within the 0.25 that Repeat
        // waits. Halfway, the scale is 1.25.
        u = std::min(u + Clock::FrameTime() * 5, 1.f);
        handSpriteRenderer->SetLocalScale(vec3(glm::mix(kPressed, 1.f, u)));
    }
    show(handDownSprite);
}

}  // namespace com::brenk::merge_game

/*
 * Flies pooled pictures along curves. The copies are made once, at start; `Animate` takes the
 * first inactive one, and `Carry` switches it off on arrival, which frees it again. When all are
 * flying, a call does nothing.
 */
#include "game/presentation/spare/ItemMoveAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ItemMoveAnimation)

void ItemMoveAnimation::OnStarted() {
    tempScale = startSize;
    temp.assign(size_t(initObjects), vec3(0));
    for (int i = 0; i < initObjects; ++i) {
        GameObject& copy = objectToAnimate.CopyInactive(&object);
        copy.SetPosition(StartRect->object.Position());
        instanceObjects.push_back(copy.Get<Image>());
    }
}

void ItemMoveAnimation::Animate() {
    for (size_t i = 0; i < instanceObjects.size(); ++i) {
        GameObject& picture = instanceObjects[i]->object;
        if (picture.IsActive()) continue;
        temp[i] = vec3(Random::Range(-2, 2), Random::Range(-2, 2), 0);
        picture.SetPosition(StartRect->object.Position());
        picture.SetActive(true);
        // Picks among the bends of all slots, so it may get one rolled for another picture, or a
        // zero from the start.
        Start(Carry(instanceObjects[i], Random::Pick(temp)));
        return;
    }
}

void ItemMoveAnimation::FunctionCall() { Start(AnimateThroughLoop()); }

Routine ItemMoveAnimation::AnimateThroughLoop() {
    // Six pictures give three starts, and so do seven.
    for (int i = 0; i < initObjects / 2; ++i) {
        Animate();
        co_await Seconds(0.1f);
    }
}

Routine ItemMoveAnimation::Carry(Ref<Image> picture, vec3 aside) {
    constexpr float kUnit = 100;  // of the UI for one of the world
    // The bend is shifted in this object's own space: an `aside` of (1, -2) moves it by (100,
    // -200) there.
    const vec3 bend = object.ToWorld(object.ToLocal(midPos->Position()) + aside * kUnit), end = endPos->Position();
    // The start is read anew at each step, so the way follows a moving `StartRect`; bend and end
    // stay fixed.
    const Path path = [=, this](float part) { return Bezier(StartRect->object.Position(), bend, end, part); };
    co_await Fly(picture->object, speed, path, startSize);
    picture->color = colorOverLifeTime(1);
    if (useOnPlaceAnimation) co_await Pulse(picture->object);
    picture->object.SetActive(false);
}

void ItemMoveAnimation::SetSprite(const Picture& picture) {
    for (auto& one : instanceObjects) one->picture = picture;
}

void ItemMoveAnimation::SetScaleWithCamera() {
    const float smaller = SmallerByCamera();
    Log(Text(smaller));
    // Counts from the size kept at start, so that repeated calls don't add up.
    startSize = tempScale - smaller;
}

}  // namespace com::brenk::merge_game

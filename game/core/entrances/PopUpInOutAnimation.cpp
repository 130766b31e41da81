/*
 * Runs a popup's parts in one after the other and out in reverse, with times, curves and scales
 * from shared data. Each part moves in a routine of its own, so neighbours overlap when the
 * interval is shorter than the motion, and the backdrop fades beside them. Input is off from the
 * start of opening until a frame after the last interval, and again from the start of closing. A
 * static time stamp tells a popup that opens right after a followed one to begin with a dark
 * backdrop.
 */
#include "game/core/entrances/PopUpInOutAnimation.h"

#include "game/core/views/BaseView.h"
#include "game/core/views/WindowFrame.h"

namespace com::brenk::merge_game {

REGISTER(PopUpInOutAnimation)

namespace {

void DropDestroyed(std::vector<Ref<GameObject>>& parts) {
    std::erase_if(parts, [](const auto& part) { return !part; });
}

// The depth of a part stays its own.
void SetScale(GameObject& part, vec2 scale) {
    if (auto* window = part.Get<WindowFrame>()) return window->Grow(scale);
    part.SetLocalScale(vec3(scale, part.LocalScale().z));
}

}  // namespace

// Without a file the defaults hold: no intervals, no durations, from scale 0 to 1.
const PopUpAnimationDataSO& PopUpInOutAnimation::Data() const {
    static const PopUpAnimationDataSO atOnce;
    return _popUpAnimationDataSO ? *_popUpAnimationDataSO : atOnce;
}

// --- Showing ---

Routine PopUpInOutAnimation::Open() {
    DropDestroyed(_objectsToAnimaateAfter);
    // Hidden by scale until their turn, which comes after the callback.
    for (auto& part : _objectsToAnimaateAfter) part->SetLocalScale(vec3(0));
    Start(FadeIn());
    SetInteractable(false);
    co_await PopIn(_objects);
    co_await NextFrame();
    SetInteractable(true);
    SetScrollToNormalPosition();
    // Called here and not at the routine's end, so nobody waits for the later parts.
    Done();
    co_await PopIn(_objectsToAnimaateAfter);
}

// Works on a copy of the list, which may change during the waits. With 4 parts, an interval of
// 0.05 and a speed of 0.3 it returns after 0.2 seconds, while the last part moves until 0.45.
Routine PopUpInOutAnimation::PopIn(Parts parts) {
    const auto& data = Data();
    for (auto& part : parts) {
        if (!part) continue;
        part->SetActive(true);
        Start(Scale(part, data.startScale, data.endScale, data.xInCurve, data.yInCurve, data.speed.x));
        co_await RealSeconds(data.interval.x);
    }
}

Routine PopUpInOutAnimation::FadeIn() {
    constexpr double kFrame = 0.1;  // the longest one
    // A popup that closed for this one at 20.00 spares it the fade at 20.05, but not at 20.15.
    if (Clock::RealTime() - followedAt <= kFrame) {
        PoseBackdrop(1, 1);
        co_return;
    }
    // With a fade speed of 2 the popup reaches its full alpha at p = 0.5; `PoseBackdrop` clamps
    // what goes beyond.
    co_await RealProgress(Data().bgSpeed.x, [this](float p) { PoseBackdrop(p, p * Data().canvasAlphaFadeSpeed); });
}

// --- Hiding ---

Routine PopUpInOutAnimation::Close() {
    const auto& data = Data();
    const auto* view = object.GetAbove<BaseView>();
    const bool isFollowed = view && view->IsFollowed();
    SetInteractable(false);
    for (size_t left = _objects.size(); left-- > 0;) {
        Start(Scale(_objects[left], data.endScale, data.startScale, data.xOutCurve, data.yOutCurve, data.speed.y));
        if (left == 0 && !isFollowed) Start(FadeOut());
        // The last wait covers the whole motion, as the view may be switched off afterwards. With
        // 3 parts, an interval of 0.05 and a speed of 0.2: 0.05 + 0.05 + 0.25 = 0.35 seconds.
        co_await RealSeconds(data.interval.y + (left == 0 ? data.speed.y : 0));
    }
    if (isFollowed) followedAt = Clock::RealTime();
}

Routine PopUpInOutAnimation::FadeOut() {
    co_await RealProgress(Data().bgSpeed.y,
                          [this](float p) { PoseBackdrop(1 - p, 1 - p * Data().canvasAlphaFadeSpeed); });
}

// --- Poses ---

Routine PopUpInOutAnimation::Scale(Ref<GameObject> part, vec3 from, vec3 to, Curve x, Curve y, float seconds) {
    const auto pose = [=](float p) {
        if (part) SetScale(*part, {Blend(from.x, to.x, x(p)), Blend(from.y, to.y, y(p))});
    };
    co_await RealProgress(seconds, pose);
}

void PopUpInOutAnimation::PoseBackdrop(float time, float alpha) {
    if (_blackBG) _blackBG->color = Data().bgColor(time);
    if (_popUpCanvasGroup) _popUpCanvasGroup->alpha = BlendClamped(Data().canvasAlpha.x, Data().canvasAlpha.y, alpha);
}

void PopUpInOutAnimation::SetInteractable(bool isInteractable) {
    if (_popUpCanvasGroup) _popUpCanvasGroup->isInteractable = isInteractable;
}

void PopUpInOutAnimation::InitPopup() {
    PoseBackdrop(0, 0);
    DropDestroyed(_objects);
    for (auto& part : _objects) {
        // A curve needn't begin at 0. From scale 0.5 to 1 with a first value of 0.2 the part rests
        // at 0.6, just where `Scale` will pick it up.
        const vec2 way(Data().xInCurve(0), Data().yInCurve(0));
        SetScale(*part, vec2(Data().startScale) + way * vec2(Data().endScale - Data().startScale));
    }
}

void PopUpInOutAnimation::OnHideViewWithoutFX(Callback onHideAnimationComplete) {
    // `PopIn` switches the parts on again at the next opening.
    for (auto& part : _objects)
        if (part) part->SetActive(false);
    onHideAnimationComplete();
}

// --- What appears later ---

void PopUpInOutAnimation::AddToObjectAfterAnimate(Ref<GameObject> transform) {
    DropDestroyed(_objectsToAnimaateAfter);
    _objectsToAnimaateAfter.push_back(transform);
}

void PopUpInOutAnimation::AddNewObjectToObjectAfterAnimate(Ref<GameObject> transform) {
    const auto at = std::ranges::find(_objectsToAnimaateAfter, transform);
    // A part that isn't listed stays out; of a, b, c, moving a gives b, c, a.
    if (at == _objectsToAnimaateAfter.end()) return;
    _objectsToAnimaateAfter.erase(at);
    AddToObjectAfterAnimate(transform);
}

// --- Scroll views ---

void PopUpInOutAnimation::GetScrollViews() {
    _scrolls.clear();
    for (ScrollView* scroll : object.GetAllActiveBelow<ScrollView>()) _scrolls.push_back(scroll);
    GetNormalizedPosition();
}

void PopUpInOutAnimation::GetNormalizedPosition() {
    _scrollNormalizedPositions.clear();
    // A scroll view that is gone still gets an entry, so both lists keep the same indices.
    for (auto& scroll : _scrolls) _scrollNormalizedPositions.push_back(scroll ? scroll->Position() : vec2(0));
}

// Before its first frame the popup hasn't seen how far its lists are scrolled.
void PopUpInOutAnimation::SetScrollToNormalPosition() {
    for (size_t i = 0; i < std::min(_scrolls.size(), _scrollNormalizedPositions.size()); ++i)
        if (_scrolls[i]) _scrolls[i]->SetPosition(_scrollNormalizedPositions[i]);
}

}  // namespace com::brenk::merge_game

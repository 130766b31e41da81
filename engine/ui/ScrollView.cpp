/*
 * Scrolls by changing the local position of `content`, always through MoveBy, which drops the
 * locked directions. A drag works out its goal afresh from where finger and content were at its
 * start, and keeps a speed. After the release OnFrame lets that speed run down and brings back
 * what lies beyond the ends. Listeners are told from OnFrame alone, whatever moved the content.
 */
#include "engine/ui/ScrollView.h"

#include <cmath>

#include "engine/app/Clock.h"

namespace engine {

REGISTER(ScrollView)

namespace {

constexpr float kSlowing = 0.135f;   // the part of its speed that is left after a second
constexpr float kReturnTime = 0.1f;  // of a content that was pulled too far
constexpr float kRest = 0.1f;        // a finger that has rested for so long throws nothing

// The further one pulls past an end, the less it gives; it never goes further than the viewport is long.
float Stretch(float pulled, float length) {
    if (length <= 0) return 0;
    const float part = std::abs(pulled) * 0.55f / length;
    // Pulled by 100 in a viewport of 100, the part is 0.55, and 1 - 1 / 1.55 lets about 35
    // through.
    return std::copysign((1 - 1 / (part + 1)) * length, pulled);
}

}  // namespace

// --- Where it is ---

vec2 ScrollView::Hidden() const { return glm::max(content->Size() - viewport->Size(), vec2(0)); }

vec2 ScrollView::Scrolled() const { return viewport->Min() - vec2(content->object.LocalPosition()) - content->Min(); }

vec2 ScrollView::Beyond() const {
    // A content that fits stays at the start and at the top.
    const vec2 top(0, content->Size().y - viewport->Size().y);
    // A content 60 high in a viewport of 100 gets -40 for both limits, which holds the top edges
    // together; one of 300 may go from 0 to 200.
    const vec2 from = glm::min(top, vec2(0)), to = glm::max(Hidden(), vec2(0)) + glm::min(top, vec2(0));
    const vec2 scrolled = Scrolled();
    return scrolled - glm::clamp(scrolled, from, to);
}

vec2 ScrollView::Position() const {
    const vec2 hidden = Hidden(), scrolled = Scrolled();
    return {hidden.x > 0 ? scrolled.x / hidden.x : 0, hidden.y > 0 ? scrolled.y / hidden.y : 1};
}

void ScrollView::SetPosition(vec2 position) {
    const vec2 hidden = Hidden();
    vec2 goal = position * hidden;
    if (hidden.y <= 0) goal.y = content->Size().y - viewport->Size().y;
    StopMoving();
    MoveBy(goal - Scrolled());
}

bool ScrollView::Turn(float pixels) {
    if (!viewport || !content) return false;
    const vec2 hidden = Hidden();
    if ((isVertical ? hidden.y : hidden.x) <= 0) return false;
    // Where nothing is hidden, the 1 avoids a division by zero. With 200 hidden, 50 pixels make a
    // step of 0.25.
    const vec2 way = vec2(-pixels, pixels) / glm::max(hidden, vec2(1));
    SetPosition(glm::clamp(Position() + way, vec2(0), vec2(1)));
    return true;
}

// --- How it moves ---

void ScrollView::MoveBy(vec2 way) {
    if (!isHorizontal) way.x = 0;
    if (!isVertical) way.y = 0;
    content->object.SetLocalPosition(content->object.LocalPosition() - vec3(way, 0));
}

void ScrollView::OnDragStart(const Pointer& pointer) {
    isDragged = true;
    grabbedAt = viewport->FromScreen(pointer.pressedAt);
    scrolledThen = Scrolled();
    StopMoving();
}

void ScrollView::OnDrag(const Pointer& pointer) {
    const vec2 before = Scrolled();
    MoveBy(scrolledThen + grabbedAt - viewport->FromScreen(pointer.position) - before);
    const vec2 beyond = Beyond(), length = viewport->Size();
    // The excess is taken back whole before a part of it is given again. The goal is never the
    // stretched place, so the stretch doesn't pile up from call to call.
    MoveBy(-beyond);
    if (movement == ScrollMovement::Elastic) MoveBy({Stretch(beyond.x, length.x), Stretch(beyond.y, length.y)});
    // A frame of 0.02 seconds counts for a fifth, so a single jerk doesn't decide the throw.
    if (const float time = Clock::RealFrameTime(); time > 0)
        speed = glm::mix(speed, (Scrolled() - before) / time, glm::min(time * 10, 1.f));
    movedAt = Clock::RealTime();
}

void ScrollView::OnDragEnd(const Pointer&) {
    isDragged = false;
    // Only OnDrag renews the speed, so a finger that stopped before lifting would still throw with
    // the old one.
    if (Clock::RealTime() > movedAt + kRest) StopMoving();
}

void ScrollView::OnDeactivated() {
    Control::OnDeactivated();
    // A drag left open would keep OnFrame from moving the content.
    isDragged = false;
    StopMoving();
}

void ScrollView::OnFrame() {
    if (!viewport || !content) return;
    const float time = Clock::RealFrameTime();
    if (!isDragged) {
        // As a power of the time, the loss per second is the same at any frame rate.
        speed *= std::pow(kSlowing, time);
        if (glm::length(speed) < 1) StopMoving();
        MoveBy(speed * time);
        if (const vec2 beyond = Beyond(); beyond != vec2(0)) {
            // The elastic way back covers only a share of the rest per frame and would never quite
            // arrive, so the last half unit goes in one step.
            const bool isBack = movement == ScrollMovement::Clamped || glm::length(beyond) < 0.5f;
            MoveBy(-beyond * (isBack ? 1 : 1 - std::exp(-time / kReturnTime)));
            // Ends the throw only in the direction that has passed its end.
            speed *= glm::vec2(glm::equal(beyond, vec2(0)));
        }
    }
    if (const vec2 position = Position(); position != toldPosition) {
        toldPosition = position;
        onChange.Raise(position);
    }
}

}  // namespace engine

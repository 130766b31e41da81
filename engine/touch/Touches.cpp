/*
 * Turns window events into the touches of a frame. Read and Inject only put what the fingers do
 * into `waiting`; Step, once a frame, plays that queue into `touches`, works out the gestures,
 * adds the wheel's two fingers and then lets the UI and the colliders look at the result. What
 * can't happen in the same frame stays in the queue for the next, so no press or lift is swallowed
 * by a slow frame.
 */
#include "engine/touch/Touches.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <map>
#include <set>
#include <utility>

#include "engine/pictures/Screen.h"
#include "engine/touch/PointerTargets.h"
#include "engine/ui/EventSystem.h"

namespace engine {

namespace {

struct Doing {
    Touches::Does what;
    vec2 position;
    int finger;
};

std::vector<Doing> waiting;  // what the fingers did since the last frame, in order
std::vector<Touch> touches;
std::vector<QuickTap> quickTaps;
// What PointerPosition answers. It changes only in Step, while `mouse` follows each event at once,
// also with no button held.
vec2 pointer{0};
vec2 mouse{0};
std::set<int> heldKeys;
bool isBackWaiting = false;
bool wasBackPressed = false;

// --- Fingers ---

Touch* Find(int finger) {
    const auto found = std::ranges::find_if(touches, [=](const Touch& touch) { return touch.id == finger; });
    return found == touches.end() ? nullptr : &*found;
}

// Fingers that come down within a moment belong together: they can zoom, also when the first one has begun to drag.
void Press(int finger, vec2 position) {
    constexpr double kTogether = 0.1, kQuick = 1;
    const double now = Clock::RealTime();
    // Taps at 0, 0.8 and 1.5 seconds stay together; one at 2.6 comes 1.1 after the last and starts
    // a new list.
    if (!quickTaps.empty() && now - quickTaps.back().time > kQuick) quickTaps.clear();
    quickTaps.push_back({position, now});
    // A first finger that began to drag 0.05 seconds ago becomes a tap again, and as it has moved,
    // Interpret makes both zoom. Had it come down 0.2 seconds ago, it would go on dragging and
    // only the new one would zoom.
    for (Touch& other : touches)
        if (now - other.pressedTime < kTogether) other.gesture = Gesture::Tap;
    touches.push_back({finger, position, vec2(0), TouchPhase::Began, true, Gesture::Tap, position, now});
}

void Move(Touch& touch, vec2 position) {
    if (touch.position == position) return;
    // Several moves in a frame add up: from 10 to 14 to 19 makes 9. MoveOn sets it back to zero.
    touch.movement += position - touch.position;
    touch.position = position;
    if (touch.phase == TouchPhase::Stationary) touch.phase = TouchPhase::Moved;
}

// False when it belongs to the next frame: the finger has just ended, or come down elsewhere.
bool Do(const Doing& doing) {
    Touch* touch = Find(doing.finger);
    // A press and a lift at the same place fit into one frame. After a press at (10, 10), a move
    // to (50, 10) waits, so that everybody sees the finger where it came down.
    if (touch && (touch->HasEnded() || (touch->hasBegun && touch->position != doing.position))) return false;
    if (!touch) {
        // A finger that isn't down can only press. Anything else is dropped, such as the moves of
        // a mouse without its button.
        if (doing.what == Touches::Does::Press) Press(doing.finger, doing.position);
        return true;
    }
    Move(*touch, doing.position);
    if (doing.what == Touches::Does::Lift) touch->phase = TouchPhase::Ended;
    if (doing.what == Touches::Does::Cancel) touch->phase = TouchPhase::Cancelled;
    return true;
}

// Fingers are about to tap until one of them has moved; then they drag or zoom.
void Interpret() {
    const auto rests = [](const Touch& touch) { return Touches::IsStill(touch.pressedAt, touch.position); };
    // Gestures never go back to a tap here: a finger that returns to its place goes on dragging.
    if (std::ranges::all_of(touches, rests)) return;
    for (Touch& touch : touches)
        if (touch.gesture == Gesture::Tap) touch.gesture = touches.size() > 1 ? Gesture::Zoom : Gesture::Drag;
}

void MoveOn() {
    // Ended touches are kept for one whole frame, so that all who ask can see the end; they go
    // before the queue is played, which frees their numbers for new presses.
    std::erase_if(touches, [](const Touch& touch) { return touch.HasEnded(); });
    for (Touch& touch : touches) {
        touch.movement = vec2(0);
        touch.phase = TouchPhase::Stationary;
        touch.hasBegun = false;
    }
    // Without this, a lift could overtake the move before it that had to wait.
    std::set<int> late;  // whoever has something left for the next frame does nothing more in this one
    std::erase_if(waiting, [&](const Doing& doing) {
        const bool isDone = !late.contains(doing.finger) && Do(doing);
        if (!isDone) late.insert(doing.finger);
        return isDone;
    });
    Interpret();
}

// --- The wheel ---

constexpr int kWheelFingers[] = {1000, 1001};
constexpr float kPixelsPerNotch = 120;  // how far a notch spreads them
constexpr float kWheelSpeed = 0.25f;    // the part of the way that they go in a frame
float wheelLeft = 0;

// Wheel fingers are added only when no other touch is there, so looking at the front one is enough
// for First.
bool IsOfWheel(const Touch& touch) { return touch.id >= kWheelFingers[0]; }

void StepWheel() {
    // Real fingers take precedence and throw away what is left of the turn.
    if (!touches.empty()) wheelLeft = 0;
    if (std::abs(wheelLeft) < 1) return;

    // One notch of 120 gives 30 in the first frame, then 22.5 of the remaining 90, and so on until
    // less than 1 is left.
    const float spread = wheelLeft * kWheelSpeed;
    wheelLeft -= spread;
    if (EventSystem::Scroll(mouse, spread)) return;
    const vec2 reach(200, 0);
    for (float side : {-1.f, 1.f}) {
        // Each finger takes half: for a spread of 30 the left one moves by -15 and the right one
        // by 15. Their positions stay 200 pixels beside the mouse; only the movement tells of the
        // pinch.
        const vec2 movement(side * spread / 2, 0);
        touches.push_back({kWheelFingers[side > 0], mouse + side * reach, movement, TouchPhase::Moved, false});
    }
    pointer = mouse;
}

// --- What the window tells ---

// Fingers get small numbers of their own, the lowest free one each.
int FingerNumber(SDL_FingerID finger, bool isUp) {
    static std::map<SDL_FingerID, int> numbers;
    if (const auto known = numbers.find(finger); known != numbers.end()) {
        const int number = known->second;
        // The number is free at once. If another finger gets it in the same frame, its press waits
        // in the queue until the old touch is gone.
        if (isUp) numbers.erase(known);
        return number;
    }
    int number = 0;
    while (std::ranges::any_of(numbers, [=](auto& each) { return each.second == number; })) ++number;
    if (!isUp) numbers[finger] = number;
    return number;
}

void ReadFinger(const SDL_TouchFingerEvent& event) {
    // SDL gives fingers as parts of the window from 0 to 1, with y from the top: (0.25, 0.25) in
    // 1000 × 800 becomes (250, 600).
    const vec2 position = vec2(event.x, 1 - event.y) * Screen::Size();
    const Touches::Does what = event.type == SDL_FINGERDOWN ? Touches::Does::Press
                               : event.type == SDL_FINGERUP ? Touches::Does::Lift
                                                            : Touches::Does::Move;
    Touches::Inject(what, position, FingerNumber(event.fingerId, event.type == SDL_FINGERUP));
}

// The system counts in points of its own, from the top.
void MoveMouse(int x, int y) {
    // The half aims at the middle of the point. With 2 pixels per point and a height of 1000, (10,
    // 20) becomes (21, 959).
    const vec2 pixels = (vec2(x, y) + 0.5f) * Screen::PixelsPerPoint();
    mouse = {pixels.x, Screen::Size().y - pixels.y};
}

bool IsBackKey(SDL_Keycode key) { return key == SDLK_AC_BACK || key == SDLK_ESCAPE; }

}  // namespace

const std::vector<Touch>& Touches::All() { return touches; }
const std::vector<QuickTap>& Touches::QuickTaps() { return quickTaps; }
const Touch* Touches::First() { return touches.empty() || IsOfWheel(touches.front()) ? nullptr : &touches.front(); }
bool Touches::Means(Gesture gesture) { return First() && First()->gesture == gesture; }
glm::vec3 Touches::PointerPosition() { return vec3(pointer, 0); }
bool Touches::TakeBackKey() { return std::exchange(wasBackPressed, false); }
bool Touches::IsAnyHeld() { return !touches.empty() || !heldKeys.empty(); }

bool Touches::IsStill(vec2 pressedAt, vec2 now) {
    // On 1920 × 1080 that is 27 pixels.
    constexpr float kSlip = 0.025f;  // of the screen's shorter side
    return glm::distance(pressedAt, now) <= kSlip * float(std::min(Screen::Size().x, Screen::Size().y));
}

void Touches::Inject(Does what, vec2 position, int finger) { waiting.push_back({what, position, finger}); }
void Touches::InjectBack() { isBackWaiting = true; }

void Touches::CancelAll() {
    // Cleared first, so that no waiting press comes after the cancelling. Each touch is cancelled
    // where it is, so Do has no move to put off.
    waiting.clear();
    for (const Touch& touch : touches) Inject(Does::Cancel, touch.position, touch.id);
    heldKeys.clear();
}

void Touches::Read(const SDL_Event& event) {
    switch (event.type) {
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            return ReadFinger(event.tfinger);
        case SDL_MOUSEMOTION:
            // SDL also reports fingers as a mouse; without this check each would count twice.
            if (event.motion.which == SDL_TOUCH_MOUSEID) return;
            MoveMouse(event.motion.x, event.motion.y);
            return Inject(Does::Move, mouse);
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) return;
            MoveMouse(event.button.x, event.button.y);
            return Inject(event.type == SDL_MOUSEBUTTONDOWN ? Does::Press : Does::Lift, mouse);
        case SDL_MOUSEWHEEL:
            wheelLeft += event.wheel.preciseY * kPixelsPerNotch;
            return;
        case SDL_KEYDOWN:
            if (!event.key.repeat && IsBackKey(event.key.keysym.sym)) isBackWaiting = true;
            heldKeys.insert(event.key.keysym.sym);
            return;
        case SDL_KEYUP:
            heldKeys.erase(event.key.keysym.sym);
            return;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) CancelAll();
            return;
        default:
            return;
    }
}

void Touches::Step() {
    // The wheel's fingers live for one frame. Left in, they would make StepWheel believe that real
    // ones are there and stop the turn.
    std::erase_if(touches, IsOfWheel);
    MoveOn();
    if (!touches.empty()) pointer = touches.front().position;
    StepWheel();
    // A press that nobody takes is forgotten in the next frame.
    wasBackPressed = std::exchange(isBackWaiting, false);

    // The UI goes first because the colliders' taps ask IsPointerOverUI, which depends on what
    // this step selects.
    EventSystem::Step();
    detail::TellPointerTargets();
}

}  // namespace engine

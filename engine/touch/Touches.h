#pragma once

#include <glm/glm.hpp>
#include <vector>

union SDL_Event;

namespace engine {

enum class TouchPhase { Began, Moved, Stationary, Ended, Cancelled };

// What a finger is about. While it stays where it came down it is a tap, however long that takes. Once it goes
// elsewhere it drags, or zooms if another one is there.
enum class Gesture { Tap, Drag, Zoom };

// A finger on the screen in this frame. Points are window pixels, origin bottom left.
struct Touch {
    int id = 0;
    glm::vec2 position{0};
    glm::vec2 movement{0};
    TouchPhase phase = TouchPhase::Stationary;
    bool hasBegun = false;  // in this frame; a touch shorter than a frame has begun and ended at once
    Gesture gesture = Gesture::Tap;
    glm::vec2 pressedAt{0};
    double pressedTime = 0;  // in real time

    bool HasEnded() const { return phase == TouchPhase::Ended || phase == TouchPhase::Cancelled; }
};

// Where and when a finger came down, in real time.
struct QuickTap {
    glm::vec2 place{0};
    double time = 0;
};

// The fingers on the screen. On a desktop the mouse is touch 0. Its wheel spreads or closes two made-up fingers about
// it, which never begin nor end: they pinch, but press nothing.
class Touches {
public:
    static int Count() { return int(All().size()); }
    static const Touch& At(int index) { return All().at(size_t(index)); }
    static const std::vector<Touch>& All();  // in the order in which they came down
    static const Touch* First();             // the one that presses things: none while only the wheel turns
    static bool Means(Gesture gesture);      // whether the first finger does

    // The latest taps, whatever they touched: each less than a second after the one before.
    static const std::vector<QuickTap>& QuickTaps();

    static glm::vec3 PointerPosition();  // of the first finger, or where it was last; z is 0
    static bool TakeBackKey();  // the phone's back key or Escape was pressed in this frame; who asks first answers it
    static bool IsAnyHeld();    // a finger or a key
    static bool IsStill(glm::vec2 pressedAt, glm::vec2 now);  // a finger that slips so little hasn't moved

    // Plays a finger as if it touched the screen; what it does counts from the next frame on.
    enum class Does { Press, Move, Lift, Cancel };
    static void Inject(Does what, glm::vec2 position, int finger = 0);
    static void InjectBack();

    // Called by the application: with each event of the window (those of others are ignored), and once a frame.
    static void Read(const SDL_Event& event);
    static void Step();       // moves the touches on, and tells first the UI, then the colliders
    static void CancelAll();  // the game went to the background
};

}  // namespace engine

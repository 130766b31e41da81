#pragma once

#include "engine/ui/Part.h"
#include "engine/ui/PointerEvents.h"

namespace engine {

// A UI object that a press selects: buttons, and whatever else one works with.
class Control : public Part {
public:
    bool isInteractable = true;

    bool CanBeUsed() const;  // interactable, as all groups above are

    void OnDeactivated() override;

    FIELDS_OF(Part, isInteractable)
};

// Calls `click` when it is tapped. It loses its colours, with all that stands below it, while it can't be used.
class Button : public Control, public ClickHandler {
public:
    AuthoredEvent click;
    float shownScale = 1;  // how large it is drawn, with all below it; where it can be touched stays the same
    float seenFor = 0;     // where a finger was when it appeared, it counts only after so many seconds without a tap
    float restsFor = 0;    // the same after each click: two quick taps count as one

    void OnActivated() override;
    void OnPointerClick(const Pointer& pointer) override;

    FIELDS_OF(Control, click, seenFor, restsFor)

private:
    void Pause(float seconds, vec2 tappedAt);
    bool IsPausedFor(const Pointer& pointer) const;

    // Where the last tap was, it counts again after this pause, in real time.
    vec2 lastTap{0};
    float pause = 0;
    double hearsFrom = 0;
};

}  // namespace engine

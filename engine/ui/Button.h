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
    float seenFor = 0;     // for so many seconds after it appears, a second tap still means what stood there before
    float restsFor = 0;    // the same after each click: two quick taps count as one

    void OnActivated() override;
    void OnPointerClick(const Pointer& pointer) override;

    FIELDS_OF(Control, click, seenFor, restsFor)

private:
    void IgnoreSecondTap(float seconds, vec2 firstAt);
    bool IsSecondTap(const Pointer& pointer) const;

    double hearsFrom = 0;  // in real time, at the place of the first tap
    vec2 firstTap{0};
};

}  // namespace engine

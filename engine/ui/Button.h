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
    float seenFor = 0;     // so many seconds before a second tap counts: who taps twice means what stood there before

    void OnActivated() override;
    void OnPointerClick(const Pointer& pointer) override;

    FIELDS_OF(Control, click, seenFor)

private:
    bool IsSecondTap(const Pointer& pointer) const;  // of two at one place, the first of which came before the button

    double appearedAt = 0;  // in real time
    vec2 fingerThen{0};
};

}  // namespace engine

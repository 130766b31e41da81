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

// Calls `click` when it is tapped. It sounds and dips while it is pressed, and pales when it can't be used.
class Button : public Control, public PressHandler, public ClickHandler {
public:
    AuthoredEvent click;
    std::string sound = "UI_Tap";
    float dip = 0.94f;  // how large it looks while it is pressed

    // How it looks now, with all that stands below it. Its object's own scale stays free for other motions.
    float ShownScale() const { return 1 + (dip - 1) * dipped; }
    float ShownAlpha() const { return isInteractable ? 1 : 0.5f; }

    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer& pointer) override;
    void OnPointerClick(const Pointer& pointer) override;
    void OnFrame() override;
    void OnDeactivated() override;

    FIELDS_OF(Control, click, sound, dip)

private:
    bool isPressed = false;
    float dipped = 0;  // how far, from 0 to 1
};

}  // namespace engine

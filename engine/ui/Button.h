#pragma once

#include "engine/data/Operations.h"
#include "engine/ui/PointerEvents.h"

namespace engine {

// A UI object that a press selects: buttons, and whatever else one works with.
class Control : public Component {
public:
    bool isInteractable = true;

    bool CanBeUsed() const;  // switched on, it and all groups above

    FIELDS_OF(Component, isInteractable)
};

// Calls `click` when it is tapped. It sounds and dips while it is pressed, and pales when it can't be used.
class Button : public Control, public PressHandler, public ClickHandler {
public:
    AuthoredEvent click;
    std::string sound = "Click";
    float dip = 0.94f;  // its scale while it is pressed

    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer& pointer) override;
    void OnPointerClick(const Pointer& pointer) override;
    void OnFrame() override;
    void OnDeactivated() override;

    FIELDS_OF(Control, click, sound, dip)

private:
    bool isPressed = false;
    float pressed = 0;  // how far it has dipped, from 0 to 1
};

}  // namespace engine

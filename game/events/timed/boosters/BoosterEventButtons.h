#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/ui/KeyedButtons.h"
#include "game/events/timed/boosters/BoosterEventButton.h"

namespace com::brenk::merge_game {

// The boosters that run, in a row at the edge of the screen, and the way to more of them.
class BoosterEventButtons : public Manager<BoosterEventButtons> {
public:
    void AddBoosterEventButton(int boosterEventType);
    void RemoveBoosterEventButton(int boosterEventType);
    void OnBoosterAddButtonClick();

    void OnStarted() override;

    FIELDS_OF(Manager<BoosterEventButtons>, boosterEventButton, boosterEventAddButton)
    OPERATIONS(OnBoosterAddButtonClick)

private:
    void OnBooster(int boosterEventType, bool isOn);
    void SetBoosterEventAddButton();

    Template boosterEventButton;
    Ref<GameObject> boosterEventAddButton;
    KeyedButtons<BoosterEventButton, &BoosterEventButton::boosterEventType> boosterEventButtons;
};

}  // namespace com::brenk::merge_game

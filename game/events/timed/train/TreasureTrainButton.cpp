/*
 * Sets the button's countdown to the end time that the train's manager holds; without a manager
 * the button stays as it is.
 */
#include "game/events/timed/train/TreasureTrainButton.h"

#include "game/events/timed/train/TreasureTrainManager.h"

namespace com::brenk::merge_game {

REGISTER(TreasureTrainButton)

void TreasureTrainButton::SetButton() {
    if (TreasureTrainManager::Instance) CountDownTo(TreasureTrainManager::Instance->EndTime());
}

}  // namespace com::brenk::merge_game

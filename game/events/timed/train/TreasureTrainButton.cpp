#include "game/events/timed/train/TreasureTrainButton.h"

#include "game/events/timed/passive/PassiveEventManager.h"

namespace com::brenk::merge_game {

REGISTER(TreasureTrainButton)

void TreasureTrainButton::SetButton() {
    if (PassiveEventManager::Instance) NotBuiltYet("TreasureTrainButton::SetButton");
}

}  // namespace com::brenk::merge_game

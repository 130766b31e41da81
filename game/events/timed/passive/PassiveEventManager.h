#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The star event that runs beside the game.
class PassiveEventManager : public Manager<PassiveEventManager> {
public:
    void OnCreated() override;

    FIELDS_OF(Manager<PassiveEventManager>)

private:
    void UpdateEventPoint(const Deed& deed);

    DeedEar deeds;
};

}  // namespace com::brenk::merge_game

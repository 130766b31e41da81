#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The tournament against other players.
class LeaderBoardManager : public Manager<LeaderBoardManager> {
public:
    void OnCreated() override;

    FIELDS_OF(Manager<LeaderBoardManager>)

private:
    void UpdateEventPoint(const Deed& deed);

    DeedEar deeds;
};

}  // namespace com::brenk::merge_game

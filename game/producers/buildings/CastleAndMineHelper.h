#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Places the castles and mines on the board.
class CastleAndMineHelper : public SerializedManager<CastleAndMineHelper> {
public:
    void InitAllCastles();
    // What grows the pieces of each castle that was never built.
    std::vector<int> GetOngoingCastlePlanterIds(bool isCheckItemDiscovery) const;

    FIELDS_OF(SerializedManager<CastleAndMineHelper>)
};

}  // namespace com::brenk::merge_game

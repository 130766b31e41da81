#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Places the castles and mines on the board.
class CastleAndMineHelper : public SerializedManager<CastleAndMineHelper> {
public:
    void InitAllCastles();
    // What grows the pieces of each castle that was never built.
    void ActivateCastle(int castleId);      // a building for it is ready
    bool IsCastleItem(int itemId) const;    // what is put into a castle
    bool IsPlanter(int itemId) const;       // what grows its pieces
    int GetCurrentCastlePlanterID() const;  // of the castle that comes next; -1: none
    std::vector<int> GetOngoingCastlePlanterIds(bool isCheckItemDiscovery) const;

    FIELDS_OF(SerializedManager<CastleAndMineHelper>)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Where rewarded ads may be offered, and how often.
class AdConfigManager : public SerializedManager<AdConfigManager> {
public:
    bool IsAdAvailableOnBuilding(TimeSpan left) const;
    int GetBuildingSubtractTime(TimeSpan left) const;  // in seconds; 0: all of it, -1: there is no ad

    FIELDS_OF(SerializedManager<AdConfigManager>)
};

}  // namespace com::brenk::merge_game

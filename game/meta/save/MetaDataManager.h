#pragma once

#include "game/core/currencies/Currency.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Keeps the second island's progress, and its own XP and level.
class MetaDataManager : public Manager<MetaDataManager> {
public:
    std::shared_ptr<XP> MetaXP;
    std::shared_ptr<PlayerLevel> MetaPlayerLevel;

    // Whether that was ever made there.
    bool IsItemDiscovered(int, int) const { return NotBuiltYet("MetaDataManager::IsItemDiscovered"), false; }

    FIELDS_OF(Manager<MetaDataManager>, MetaXP, MetaPlayerLevel)
};

}  // namespace com::brenk::merge_game

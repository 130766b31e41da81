#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// Which picture a section with energy has.
enum class RewardIconId { NONE = 0, ENERGY_SMALL = 1, ENERGY_MEDIUM = 2, ENERGY_BIG = 3 };

// What a section of the premium wheel holds.
struct PremiumSpinWheelRewardConfig {
    int itemId = -1;  // -1: energy
    int level = 0;
    int amount = 0;
    int priority = 0;  // how often it is drawn, beside the others
    RewardIconId iconId = RewardIconId::NONE;

    bool IsEnergy() const { return itemId == -1; }
    Rewards Things() const;  // unless it is energy
    bool IsWhole() const;

    FIELDS(itemId, level, amount, priority, iconId)
};

// The turns of the premium wheel, which are played in sets. Each has a price and sections of its own. What comes from
// afar may lack some of it: a turn that isn't whole isn't offered.
struct PremiumSpinWheelRemoteConfigData {
    static constexpr int kSections = 8;  // that the wheel has
    using Sections = OrderedMap<int, PremiumSpinWheelRewardConfig>;

    int defaultTurns = 3;
    std::vector<int> gemsCostList;
    std::vector<Sections> premiumSpinWheelRewardConfigs;
    // What some sets win, each turn by its section. The first set is 0.
    OrderedMap<int, std::vector<int>> predefinedRewardIndexDirectory;

    const Sections* SectionsOf(int turn) const;  // none: it isn't offered
    int Draw(int set, int turn) const;           // a section of a turn that is offered

    FIELDS(defaultTurns, gemsCostList, premiumSpinWheelRewardConfigs, predefinedRewardIndexDirectory)
};

}  // namespace com::brenk::merge_game

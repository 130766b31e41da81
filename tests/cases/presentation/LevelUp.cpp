/*
 * Checks that coins, gems and energy are exactly the default values plus the rewards of each level
 * up to the one reached. Anything else earned or spent before would show up as a difference.
 */
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/save/DataManager.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// A newcomer who has done nothing but rise owns what all newcomers begin with, and what each level gives.
void ExpectLevelsPaid(const Json& atLeast) {
    // The saved level counts from 0: a value of 2 is shown as level 3, and then the rewards of
    // levels 2 and 3 are owed. Nothing is owed for level 1, where everybody begins.
    const int shown = DataManager::Level().Value() + 1;
    if (shown < atLeast.Int()) Differs("the level", atLeast, shown);
    UnlockRewardsConfig owed{.coins = DataManager::Coin().defaultValue,
                             .gems = DataManager::Gems().defaultValue,
                             .energy = DataManager::Energy().defaultValue};
    for (int level = 2; level <= shown; ++level) {
        const UnlockRewardsConfig& pay = *ResourceManager::Instance->GetLevelUpRewards(level);
        owed.coins += pay.coins;
        owed.gems += pay.gems;
        owed.energy += pay.energy;
    }
    Expect("coins", owed.coins, DataManager::Coin().Value());
    Expect("gems", owed.gems, DataManager::Gems().Value());
    Expect("energy", owed.energy, DataManager::Energy().Value());
}

const AddWords kLevelUp({.expectations = {{"levels paid", ExpectLevelsPaid}}});

}  // namespace

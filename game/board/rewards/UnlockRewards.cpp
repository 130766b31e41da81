/*
 * Finds the currencies given at a level, writes them as a line of text, adds them to the player's
 * balances and lets them fly over the screen. Giving and animating do not call each other, so a
 * caller that wants both must call both. Amounts of zero or less are left out.
 */
#include "game/board/rewards/UnlockRewards.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

std::string UnlockRewardsConfig::GetRewardString() const {
    std::string line;
    if (xp > 0) line += Text("<sprite=6> ", xp, "  ");
    if (energy > 0) line += Text("<sprite=0> ", energy, "  ");
    if (coins > 0) line += Text("<sprite=3> ", coins, "  ");
    // Gems come last, so they need no spaces after them.
    if (gems > 0) line += Text("<sprite=4> ", gems);
    return line;
}

void UnlockRewardsConfig::GiveReward() const {
    if (coins > 0) DataManager::Coin().Add(coins);
    if (xp > 0) DataManager::XP().Add(xp);
    if (gems > 0) DataManager::Gems().Add(gems);
    if (energy > 0) DataManager::Energy().Add(energy);
}

// The next window waits for it.
void UnlockRewardsConfig::PlayAnimaion(const GameObject& from) const {
    GameplayUIManager::LetSee(0);
    if (coins > 0) Fly(Counted::Coins, coins, from);
    if (xp > 0) Fly(Counted::Experience, xp, from);
    if (gems > 0) Fly(Counted::Gems, gems, from);
    if (energy > 0) Fly(Counted::Energy, energy, from);
}

const UnlockRewardsConfig* UnlockRewards::GetUnlockReward(int level) const {
    if (const auto* reward = unlockRewards.Find(level)) return reward;
    // A level without its own entry gets the last one; an empty table gives null, which the caller
    // must check.
    return unlockRewards.empty() ? nullptr : &unlockRewards.back().second;
}

}  // namespace com::brenk::merge_game

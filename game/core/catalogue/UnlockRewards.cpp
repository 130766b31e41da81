/*
 * Turns a reward's four amounts into text or into payments, and finds the reward for a level.
 * Giving goes through `Amounts`, so zero and negative entries never reach a currency.
 */
#include "game/core/catalogue/UnlockRewards.h"

#include "game/core/currencies/Currency.h"
#include "game/core/text/Constant.h"

namespace com::brenk::merge_game {

OrderedMap<Counted, int> UnlockRewardsConfig::Amounts() const {
    OrderedMap<Counted, int> amounts;
    for (const auto& [what, amount] : {std::pair(Counted::Coins, coins),
                                       {Counted::Experience, xp},
                                       {Counted::Gems, gems},
                                       {Counted::Energy, energy}})
        if (amount > 0) amounts[what] = amount;
    return amounts;
}

std::string UnlockRewardsConfig::GetRewardString() const {
    std::string line;
    if (xp > 0) line += Text(Constant::XPIcon, " ", xp, "  ");
    if (energy > 0) line += Text(Constant::EnergyIcon, " ", energy, "  ");
    if (coins > 0) line += Text(Constant::CoinIcon, " ", coins, "  ");
    if (gems > 0) line += Text(Constant::GemsIcon, " ", gems);
    return line;
}

void UnlockRewardsConfig::GiveReward() const {
    for (const auto& [what, amount] : Amounts()) CurrencyOf(what).Add(amount);
}

// A level missing inside the table is treated like one beyond it: with entries 0, 1 and 5, level 3
// gets the last one. The pointer leads into the table itself, so it mustn't be kept across changes
// to `unlockRewards`.
const UnlockRewardsConfig* UnlockRewards::GetUnlockReward(int level) const {
    if (const auto* reward = unlockRewards.Find(level)) return reward;
    return unlockRewards.empty() ? nullptr : &unlockRewards.back().second;
}

}  // namespace com::brenk::merge_game

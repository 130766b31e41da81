#include "game/core/catalogue/UnlockRewards.h"

#include "game/core/currencies/Currency.h"
#include "game/core/text/Constant.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

namespace {

// Those that there are.
std::vector<std::pair<Counted, int>> AmountsOf(const UnlockRewardsConfig& all) {
    std::vector<std::pair<Counted, int>> amounts{{Counted::Coins, all.coins},
                                                 {Counted::Experience, all.xp},
                                                 {Counted::Gems, all.gems},
                                                 {Counted::Energy, all.energy}};
    std::erase_if(amounts, [](auto& one) { return one.second <= 0; });
    return amounts;
}

}  // namespace

std::string UnlockRewardsConfig::GetRewardString() const {
    std::string line;
    if (xp > 0) line += Text(Constant::XPIcon, " ", xp, "  ");
    if (energy > 0) line += Text(Constant::EnergyIcon, " ", energy, "  ");
    if (coins > 0) line += Text(Constant::CoinIcon, " ", coins, "  ");
    if (gems > 0) line += Text(Constant::GemsIcon, " ", gems);
    return line;
}

void UnlockRewardsConfig::GiveReward() const {
    for (const auto& [what, amount] : AmountsOf(*this)) CurrencyOf(what).Add(amount);
}

void UnlockRewardsConfig::PlayAnimaion(const GameObject& from) const {
    for (const auto& [what, amount] : AmountsOf(*this)) Fly(what, amount, from);
}

const UnlockRewardsConfig* UnlockRewards::GetUnlockReward(int level) const {
    if (const auto* reward = unlockRewards.Find(level)) return reward;
    return unlockRewards.empty() ? nullptr : &unlockRewards.back().second;
}

}  // namespace com::brenk::merge_game

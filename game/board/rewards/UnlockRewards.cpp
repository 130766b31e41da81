#include "game/board/rewards/UnlockRewards.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

std::string UnlockRewardsConfig::GetRewardString() const {
    std::string line;
    if (xp > 0) line += Text("<sprite=6> ", xp, "  ");
    if (energy > 0) line += Text("<sprite=0> ", energy, "  ");
    if (coins > 0) line += Text("<sprite=3> ", coins, "  ");
    if (gems > 0) line += Text("<sprite=4> ", gems);
    return line;
}

void UnlockRewardsConfig::GiveReward() const {
    if (coins > 0) DataManager::Coin().Add(coins);
    if (xp > 0) DataManager::XP().Add(xp);
    if (gems > 0) DataManager::Gems().Add(gems);
    if (energy > 0) DataManager::Energy().Add(energy);
}

void UnlockRewardsConfig::PlayAnimaion(const GameObject& from) const {
    auto* effects = GameplayUIManager::Find<VFXView>();
    if (!effects) return;
    const auto fly = [&](const Ref<CurrencyAnimation>& animation, int amount) {
        if (animation && amount > 0) animation->UIStartAnimation(from.Position(), amount, false, SortingLayer::UI, 0);
    };
    fly(effects->coinAnimation, coins);
    fly(effects->xpAnimation, xp);
    fly(effects->gemsAnimation, gems);
    fly(effects->energyAnimation, energy);
}

const UnlockRewardsConfig* UnlockRewards::GetUnlockReward(int level) const {
    if (const auto* reward = unlockRewards.Find(level)) return reward;
    return unlockRewards.empty() ? nullptr : &unlockRewards.back().second;
}

}  // namespace com::brenk::merge_game

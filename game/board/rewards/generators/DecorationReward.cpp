/*
 * Supplies the shared draw with pieces of the current decoration and with keys. Entries gives
 * levels and weights, Chance decides whether anything comes, and Given caps the level of a pick.
 * Current decoration and key chance are asked for at each call, so a change counts from the next
 * one.
 */
#include "game/board/rewards/generators/DecorationReward.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(DecorationReward, BaseItemReward)
REGISTER_KIND(HarvestBoostReward, BaseItemReward)

namespace {

RewardConfig NotAbove(int chain, RewardConfig reward) {
    // In a chain that ends at 3, level 5 becomes 3 and level 2 stays.
    reward.level = std::min(reward.level, ResourceManager::Instance->GetItemMaxLevel(chain));
    return reward;
}

}  // namespace

// --- Decorations ---

Rewards DecorationReward::Entries() const {
    const int chain = DecorationManager::GetCurrentDecorationItemId();
    // The empty list keeps the extras out of the bag as well.
    return chain == ItemIDConstant::None ? Rewards() : OfChain(chain, rewards);
}

RewardConfig DecorationReward::Given(RewardConfig entry) const {
    return NotAbove(DecorationManager::GetCurrentDecorationItemId(), entry);
}

// --- Keys ---

int HarvestBoostReward::Chance() const {
    const auto* boosters = BoosterEventManager::Instance.Get();
    const auto* booster = boosters ? boosters->GetEvent<HarvestBoost>() : nullptr;
    // A chance of 0 stops the draw at its first roll.
    return booster ? booster->keyDropChancesInPercentage : 0;
}

Rewards HarvestBoostReward::Entries() const { return OfChain(ItemIDConstant::Key, rewards); }
RewardConfig HarvestBoostReward::Given(RewardConfig entry) const { return NotAbove(ItemIDConstant::Key, entry); }

}  // namespace com::brenk::merge_game

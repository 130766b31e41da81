/*
 * Fills in the chain for hero pieces, decorations, keys, crops and ingredients. The shared draw in
 * PickedReward takes levels and weights from Entries and passes each pick through Given; both ask
 * the managers again where the chain depends on progress, so nothing has to be refreshed. Without
 * a current chain, heroes fall back to coins, while decorations, crops and ingredients have no
 * entries.
 */
#include "game/board/rewards/generators/CharacterReward.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(CharacterReward, BaseItemReward)
REGISTER_KIND(DecorationReward, BaseItemReward)
REGISTER_KIND(HarvestBoostReward, BaseItemReward)
REGISTER_KIND(CropDropItemReward, BaseItemReward)
REGISTER_KIND(IngredientDropItemReward, BaseItemReward)

namespace {

RewardConfig NotAbove(int chain, RewardConfig reward) {
    // Level 5 becomes 3 in a chain that ends at 3. Left too high, it would be set to 0 by
    // RewardData::ValidateItem.
    reward.level = std::min(reward.level, ResourceManager::Instance->GetItemMaxLevel(chain));
    return reward;
}

}  // namespace

// --- Heroes ---

Rewards CharacterReward::Entries() const { return OfChain(CharacterManager::GetOnGoingCharacterItem(), rewards); }

RewardConfig CharacterReward::Given(RewardConfig entry) const {
    RewardConfig given = CharacterManager::PieceOrCoin(CharacterManager::GetOnGoingCharacterItem(), entry.level);
    // PieceOrCoin does not receive the weight, so it is carried over here.
    given.probability = entry.probability;
    return given;
}

// --- Decorations ---

Rewards DecorationReward::Entries() const {
    const int chain = DecorationManager::GetCurrentDecorationItemId();
    // OfChain would turn a missing chain into coins. An empty list also makes WithExtra leave out
    // the extras.
    return chain == ItemIDConstant::None ? Rewards() : OfChain(chain, rewards);
}

RewardConfig DecorationReward::Given(RewardConfig entry) const {
    return NotAbove(DecorationManager::GetCurrentDecorationItemId(), entry);
}

// --- Keys ---

int HarvestBoostReward::Chance() const {
    const auto* boosters = BoosterEventManager::Instance.Get();
    const auto* booster = boosters ? boosters->GetEvent<HarvestBoost>() : nullptr;
    // Without a manager or a booster the chance is 0, and the draw ends before it picks.
    return booster ? booster->keyDropChancesInPercentage : 0;
}

Rewards HarvestBoostReward::Entries() const { return OfChain(ItemIDConstant::Key, rewards); }
RewardConfig HarvestBoostReward::Given(RewardConfig entry) const { return NotAbove(ItemIDConstant::Key, entry); }

// --- Crops and ingredients ---

Rewards CropDropItemReward::Entries() const {
    // The coins that OfChain puts in only carry level and weight; Given replaces them with a crop.
    return Ask(&InventoryManager::GetUnlockCrops).empty() ? Rewards() : OfChain(ItemIDConstant::None, rewards);
}

RewardConfig CropDropItemReward::Given(RewardConfig entry) const {
    const auto crops = Ask(&InventoryManager::GetUnlockCrops);
    // Each pick chooses its own crop, so one draw can mix several. Without crops Entries is empty,
    // and there is no pick to turn into one.
    return {Random::Pick(crops), entry.level, entry.probability};
}

std::vector<Picture> CropDropItemReward::GetRewardRender() const {
    const auto crops = Ask(&InventoryManager::GetUnlockCrops);
    // One crop is chosen for all levels, so the pictures show a single chain.
    return crops.empty() ? std::vector<Picture>() : PicturesOf(OfChain(Random::Pick(crops), rewards));
}

Rewards IngredientDropItemReward::Entries() const {
    Rewards entries;
    for (int ingredient : Ask(&InventoryManager::GetUnlockIngredient)) entries.push_back({ingredient, 0, 100});
    return entries;
}

RewardProbabilityConfig IngredientDropItemReward::GetRewardProbabilityConfig() const {
    RewardProbabilityConfig config;
    const Rewards entries = Entries();
    // Whole-number division: 3 ingredients are told as 33 percent each. With none, the loop does
    // not run and nothing is divided by zero.
    for (const RewardConfig& entry : entries) config.AddReward({entry, float(100 / int(entries.size()))});
    config.SetMinAndMaxRange(maxRewardCount, minRewardCount);
    return config;
}

}  // namespace com::brenk::merge_game

/*
 * Answers questions about a reward by passing its id and level to the catalogue, and builds and
 * hands out rewards.
 */
#include "game/core/catalogue/RewardConfig.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

bool RewardConfig::CanBeMade() const { return ResourceManager::Instance->CanGive(itemID, level); }
Picture RewardConfig::GetRewardSprite() const { return ResourceManager::Instance->GetItemRender(itemID, level); }
std::string RewardConfig::GetRewardName() const { return ResourceManager::Instance->GetItemName(itemID, level); }

RewardConfig PieceOrCoin(int chain, int level) {
    const bool isPiece = chain != ItemIDConstant::None;
    const int given = isPiece ? chain : ItemIDConstant::Coin;
    // A coin gets half the level, rounded down: level 5 gives a coin of level 2. The cap keeps the
    // level within the chain; while its container isn't loaded, the cap is 0.
    return {given, std::min(isPiece ? level : level / 2, ResourceManager::Instance->GetItemMaxLevel(given))};
}

Rewards TakeFirst(Rewards& from, int count) {
    const auto end = from.begin() + std::min(count, int(from.size()));
    const Rewards taken(from.begin(), end);
    // Erasing comes after the copy, as it invalidates `end`.
    from.erase(from.begin(), end);
    return taken;
}

}  // namespace com::brenk::merge_game

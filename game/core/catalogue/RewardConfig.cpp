#include "game/core/catalogue/RewardConfig.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

bool RewardConfig::CanBeMade() const { return ResourceManager::Instance->CanGive(itemID, level); }
Picture RewardConfig::GetRewardSprite() const { return ResourceManager::Instance->GetItemRender(itemID, level); }
std::string RewardConfig::GetRewardName() const { return ResourceManager::Instance->GetItemName(itemID, level); }

Rewards TakeFirst(Rewards& from, int count) {
    const auto end = from.begin() + std::min(count, int(from.size()));
    const Rewards taken(from.begin(), end);
    from.erase(from.begin(), end);
    return taken;
}

}  // namespace com::brenk::merge_game

/*
 * Looks up a reward's picture and name in the catalogue by its item and level, anew at each call.
 */
#include "game/board/rewards/RewardConfig.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

Picture RewardConfig::GetRewardSprite() const { return ResourceManager::Instance->GetItemRender(itemID, level); }
std::string RewardConfig::GetRewardName() const { return ResourceManager::Instance->GetItemName(itemID, level); }

}  // namespace com::brenk::merge_game

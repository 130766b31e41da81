/*
 * Answers for every item id that it is no meta game item, and reports each call by name through
 * NotBuiltYet.
 */
#include "game/board/rewards/ItemRewardseparateHelper.h"

namespace com::brenk::merge_game {

bool ItemRewardseparateHelper::IsMetaGameItem(int) const {
    return NotBuiltYet("ItemRewardseparateHelper::IsMetaGameItem"), false;
}

void ItemRewardseparateHelper::GiveAllRewardToOtherGameScene(std::vector<RewardConfig>) {
    NotBuiltYet("ItemRewardseparateHelper::GiveAllRewardToOtherGameScene");
}

}  // namespace com::brenk::merge_game

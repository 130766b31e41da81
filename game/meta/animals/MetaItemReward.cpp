/*
 * A reward of fixed count that is there only while the second island's data manager says so.
 * Otherwise it is empty and tells no chances.
 */
#include "game/board/rewards/generators/FixItemReward.h"
#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {
namespace {

// Things of the second island, for who is well enough known there.
class MetaItemReward : public FixCountItemReward {
public:
    merge_game::RewardType RewardType() const override { return merge_game::RewardType::EXTRAITEM; }
    Rewards GetReward() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(FixCountItemReward)
};

Rewards MetaItemReward::GetReward() const {
    return Ask(&MetaDataManager::IsMetaRewardLoad) ? FixCountItemReward::GetReward() : Rewards();
}

RewardProbabilityConfig MetaItemReward::GetRewardProbabilityConfig() const {
    // Asks for the reward itself and not for the condition, so the chances also stay away when the
    // base class has nothing to give.
    return GetReward().empty() ? RewardProbabilityConfig() : FixCountItemReward::GetRewardProbabilityConfig();
}

REGISTER_KIND(MetaItemReward, BaseItemReward)

}  // namespace
}  // namespace com::brenk::merge_game

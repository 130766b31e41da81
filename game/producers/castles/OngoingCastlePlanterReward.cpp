/*
 * Gives planters for the castle under construction: it picks the lowest planter ID that
 * CastleAndMineHelper reports and makes the configured rewards from that chain.
 */
#include "game/board/rewards/generators/BaseItemReward.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/producers/castles/CastleAndMineHelper.h"

namespace com::brenk::merge_game {
namespace {

// Planters, which give the pieces of the castle that is built next.
class OngoingCastlePlanterReward : public BaseItemReward {
public:
    std::vector<DynamicItemRewardConfig> rewards;

    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override { return PicturesOf(GetReward()); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override {
        return Certain(GetReward(), int(rewards.size()));
    }

    FIELDS_OF(BaseItemReward, rewards)
};

Rewards OngoingCastlePlanterReward::GetReward() const {
    const auto planters = Ask(&CastleAndMineHelper::GetOngoingCastlePlanterIds, false);
    // With no planters, coins are given; the check must come first, as min_element of an empty
    // list can't be dereferenced. Of planters 12 and 7, 7 is taken.
    return OfChain(planters.empty() ? ItemIDConstant::Coin : *std::ranges::min_element(planters), rewards);
}

REGISTER_KIND(OngoingCastlePlanterReward, BaseItemReward)

}  // namespace
}  // namespace com::brenk::merge_game

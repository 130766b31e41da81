/*
 * A reward that settles which chest it gives only when it is asked. Each getter has Now() build a
 * fresh FixCountItemReward and lets that answer, so what is given, drawn and weighed follows the
 * season of that moment, and no chest id is stored here.
 */
#include "game/board/rewards/generators/FixItemReward.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {
namespace {

// So many chests of the season that runs; nothing between two seasons.
class SeaonalChestItemReward : public BaseItemReward {
public:
    std::vector<DynamicItemRewardConfigWithLevelCount> reward;

    Rewards GetReward() const override { return Now().GetReward(); }
    std::vector<Picture> GetRewardRender() const override { return Now().GetRewardRender(); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return Now().GetRewardProbabilityConfig(); }

    FIELDS_OF(BaseItemReward, reward)

private:
    FixCountItemReward Now() const;
};

FixCountItemReward SeaonalChestItemReward::Now() const {
    FixCountItemReward now;
    const auto* seasons = SeasonalEventManager::Instance.Get();
    const int chest = seasons ? seasons->GetSeasonalEvenChestItemId() : ItemIDConstant::None;
    // Each entry gets the same chest but keeps its own level and count. With None the list stays
    // empty.
    if (chest != ItemIDConstant::None)
        for (auto& entry : reward) now.reward.push_back({chest, entry.level, entry.itemCount});
    return now;
}

REGISTER_KIND(SeaonalChestItemReward, BaseItemReward)

}  // namespace
}  // namespace com::brenk::merge_game

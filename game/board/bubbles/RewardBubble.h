#pragma once

#include "game/board/bubbles/BaseRewardBubble.h"
#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// A bubble of rewards over the board. A tap lets them out as far as there is room; the last one bursts it. Rewards that
// only a newer game can make wait for it unseen.
class RewardBubble : public BaseRewardBubble {
public:
    bool HasPanddingReward() const { return !pendingRewards.empty(); }
    bool IsForNewerGame() const;  // as a whole

    void Init(const FieldMap& saved) override;
    void InitWithReward(const Rewards& rewards) override;  // puts them to those that it holds
    void Appear() override;
    void OnClick() override;
    void SaveData() override;
    std::optional<FieldMap> GetSaveData() const override;

    // Turns each reward that waits here into what `anew` makes of it.
    void Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew);

    FIELDS_OF(BaseRewardBubble, rewardCountText, burst)

private:
    static constexpr const char* PENDING_REWARD = "PendingReward";
    static constexpr const char* POSITION = "Position";

    void SetRender();
    void Burst();

    Rewards pendingRewards;
    Ref<Label> rewardCountText;  // nothing is said of a single one
    Template burst;              // what is seen when it bursts
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/rewards/RewardData.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/services/purchases/PaidGrant.h"

namespace com::brenk::merge_game {

// What the player does to get a box. Then the box gives itself.
class BaseTrainRewardClaimConfig : public Referable {
public:
    virtual void GiveReward(std::shared_ptr<PaidGrant> box) const = 0;
    virtual std::string GetButtonText() const = 0;
    virtual bool IsFree() const { return false; }

    FIELDS()
};

// The player does nothing: the box is free.
class FreeTrainRewardClaimConfig : public BaseTrainRewardClaimConfig {
public:
    void GiveReward(std::shared_ptr<PaidGrant> box) const override { box->Give(); }
    std::string GetButtonText() const override;
    bool IsFree() const override { return true; }

    FIELDS_OF(BaseTrainRewardClaimConfig)
};

// The player watches a film.
class AdWatchTrainRewardClaimConfig : public BaseTrainRewardClaimConfig {
public:
    void GiveReward(std::shared_ptr<PaidGrant> box) const override;
    std::string GetButtonText() const override;

    FIELDS_OF(BaseTrainRewardClaimConfig)
};

// The player buys the box in the store.
class IAPTrainRewardClaimConfig : public BaseTrainRewardClaimConfig {
public:
    void GiveReward(std::shared_ptr<PaidGrant> box) const override;
    std::string GetButtonText() const override;

    FIELDS_OF(BaseTrainRewardClaimConfig, iapId)

private:
    std::string iapId;
};

// A box on the train.
struct TreasureTrainBoxConfig : UnlockRewardsConfig {
    RewardData rewardData;
    std::shared_ptr<BaseTrainRewardClaimConfig> baseTrainRewardClaimConfig =
        std::make_shared<FreeTrainRewardClaimConfig>();

    FIELDS_OF(UnlockRewardsConfig, rewardData, baseTrainRewardClaimConfig)
};

}  // namespace com::brenk::merge_game

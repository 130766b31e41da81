#pragma once

#include "game/board/items/BaseItem.h"
#include "game/board/rewards/HandOut.h"
#include "game/board/rewards/RewardData.h"
#include "game/producers/hints/ItemHints.h"

namespace com::brenk::merge_game {

// Each by itself, of what content tells only once when it comes several `times`.
template <class Config> std::vector<Config> EachByItself(const std::vector<Config>& configs) {
    std::vector<Config> all;
    for (const Config& config : configs) all.insert(all.end(), size_t(config.times), config);
    return all;
}

// An item that has something to give, which waits over it until it is tapped. What waits follows the island: pieces of
// a hero who has come meanwhile, or of an ornament that is complete, become those of the next one, or coins.
class GivingItem : public BaseItem {
public:
    void OnActivated() override;

    FIELDS_OF(BaseItem, pendingRewardView)

protected:
    static constexpr const char* PENDING_REWARD = "PendingReward";

    virtual std::vector<Rewards*> Waiting() = 0;  // all that it holds
    virtual void ShowWaiting() = 0;               // what comes next, in the popup over it

    // Hands out as far as there is room, and shows the rest in red.
    HandedOut GiveAll(Rewards& rewards, const HandingOut& how);

    void GiveExperience(int amount);
    void GiveCoins(int amount);

    Ref<PendingRewardView> pendingRewardView;

private:
    void ChangeCurruntCharaterItemToNext();
    void ChangeCurruntDecorationItemToNext();
    void Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew);
};

}  // namespace com::brenk::merge_game

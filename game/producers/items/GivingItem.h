#pragma once

#include "game/board/info/PendingRewardView.h"
#include "game/board/items/BaseItem.h"
#include "game/board/rewards/HandOut.h"
#include "game/board/rewards/RewardData.h"

namespace com::brenk::merge_game {

// Lists each config by itself: content writes one that comes several `times` only once.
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

    // All that it holds, and what of it the popup over it shows. An item that gives in stages keeps a list for each.
    virtual std::vector<Rewards*> Waiting() { return {&pendingReward}; }
    virtual void ShowWaiting() { pendingRewardView->Show(pendingReward); }
    // Called by `Remember`, where the list has its place in the record.
    void RememberWaiting(Memory memory, const char* name = PENDING_REWARD) { memory.KeepIfAny(name, pendingReward); }

    // Hands out as far as there is room, and shows the rest in red.
    HandedOut GiveAll(Rewards& rewards, const HandingOut& how);
    void Struggle();  // it can't get rid of them

    void GiveExperience(int amount);
    void GiveCoins(int amount);

    Rewards pendingReward;  // what it has yet to hand out
    Ref<PendingRewardView> pendingRewardView;

private:
    void ChangeCurruntCharaterItemToNext();
    void ChangeCurruntDecorationItemToNext();
    void Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew);

    Tween shake;
};

}  // namespace com::brenk::merge_game

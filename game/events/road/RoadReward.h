#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

enum class RewardState { Ahead, Waiting, Taken, Barred };  // the last: there is no ticket for it

// A present on a road of rewards: what it is, how many, and whether it waits to be fetched.
class RoadReward : public Component {
public:
    void Show(const RewardConfig& reward, int count, RewardState state);
    void OnRewardTap();  // in the window of a road

    FIELDS_OF(Component, icon, amount, tick, rays, lock)
    OPERATIONS(OnRewardTap)

private:
    Ref<Image> icon;
    Ref<Label> amount;
    Ref<GameObject> tick;
    Ref<GameObject> rays;  // behind one that waits
    Ref<GameObject> lock;  // may be none
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/bubbles/RewardBubble.h"
#include "game/board/movement/SavedInOrder.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Owns the bubbles of rewards over the board: makes them in the middle of the view and remembers them.
class RewardBubbleHelper : public Manager<RewardBubbleHelper> {
public:
    RewardBubble& GetEmptyBubble();               // hidden; fill it with `InitWithReward` and switch it on
    void AddNewBubble(const Rewards& rewards);    // saved at once, seen a moment later
    void AddBubble() { AddNewBubble({{0, 0}}); }  // for developers

    void Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew);  // what all of them hold

    void SaveBubbleData(RewardBubble& bubble);
    void RemoveFromList(RewardBubble& bubble);

    void OnStarted() override;

    FIELDS_OF(Manager<RewardBubbleHelper>, worldLayerMask)
    OPERATIONS(AddBubble)

private:
    Routine BringFromOtherIsland();
    vec3 FreePlace();
    vec3 BesideOthers(vec3 middle, const GameObject& viewer) const;

    Template bubblePrefab;
    LayerMask worldLayerMask{"Ground"};
    vec3 pos{0};  // where the middle of the view was last seen on the ground
    SavedInOrder<RewardBubble> bubbles;
};

}  // namespace com::brenk::merge_game

/*
 * Draws one present in its state, pale when it is taken or barred, and passes a tap on to the road
 * window above it.
 */
#include "game/events/road/RoadReward.h"

#include "game/events/road/RoadPopUp.h"

namespace com::brenk::merge_game {

REGISTER(RoadReward)

void RoadReward::Show(const RewardConfig& reward, int count, RewardState state) {
    constexpr float kPale = 0.55f;
    icon->picture = reward.GetRewardSprite();
    icon->color.a = state == RewardState::Taken || state == RewardState::Barred ? kPale : 1;
    amount->text = Text("x", count);
    tick->SetActive(state == RewardState::Taken);
    rays->SetActive(state == RewardState::Waiting);
    if (lock) lock->SetActive(state == RewardState::Barred);
}

void RoadReward::OnRewardTap() {
    // The state of this present doesn't matter: Fetch itself checks whether anything on the road
    // waits.
    if (auto* road = object.GetAbove<RoadPopUp>()) road->Fetch();
}

}  // namespace com::brenk::merge_game

/*
 * Holds rewards in a bubble on the board, shows their pictures and hands them out when tapped.
 * Init restores a bubble from its saved fields, while InitWithReward adds to what it holds and
 * saves. Whatever changes `pendingRewards` is followed by SetRender, so that pictures and count
 * match the contents. Saving goes through RewardBubbleHelper, which knows the bubble's place in
 * the list.
 */
#include "game/board/bubbles/RewardBubble.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/rewards/HandOut.h"
#include "game/core/save/CustomVector3.h"
#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(RewardBubble)

// --- What it holds ---

bool RewardBubble::IsForNewerGame() const {
    // An empty bubble is not one for a newer game, though none_of alone would say so.
    return HasPanddingReward() && std::ranges::none_of(pendingRewards, &RewardConfig::CanBeMade);
}

void RewardBubble::Appear() {
    if (!IsForNewerGame()) object.SetActive(true);
}

void RewardBubble::Init(const FieldMap& saved) {
    // Used when no position was saved.
    CustomVector3 position(vec3(0, 3, 0));
    if (const Json* place = saved.Find(POSITION)) FromJson(*place, position);
    object.SetPosition(position);
    pendingRewards.clear();
    if (const Json* rewards = saved.Find(PENDING_REWARD)) FromJson(*rewards, pendingRewards);
    SetRender();
}

void RewardBubble::InitWithReward(const Rewards& rewards) {
    Append(pendingRewards, rewards);
    SetRender();
    SaveData();
}

void RewardBubble::SaveData() { RewardBubbleHelper::Instance->SaveBubbleData(*this); }

std::optional<FieldMap> RewardBubble::GetSaveData() const {
    FieldMap saved{{POSITION, ToJson(CustomVector3(object.Position()))}};
    // An empty bubble leaves the key out, and Init reads its absence as no rewards.
    if (HasPanddingReward()) saved[PENDING_REWARD] = ToJson(pendingRewards);
    return saved;
}

// Each picture once, as far as there are places. Few of them are larger, and all together are in the middle.
void RewardBubble::SetRender() {
    std::vector<Picture> pictures;
    for (const RewardConfig& reward : pendingRewards)
        if (reward.CanBeMade()) AddOnce(pictures, reward.GetRewardSprite());
    // Counts rewards, not pictures: three rewards that share two pictures show "x3". Up to 98 the
    // number is written out, from 99 on it is "99+".
    const auto things = std::ranges::count_if(pendingRewards, &RewardConfig::CanBeMade);
    rewardCountText->text = things > 98 ? "99+" : things > 1 ? Text("x", things) : "";
    for (size_t i = 0; i < render.size(); ++i) {
        render[i]->picture = i < pictures.size() ? pictures[i] : Picture();
        render[i]->object.SetActive(i < pictures.size());
    }
    const size_t shown = std::min(pictures.size(), render.size());
    // Below, the first place is used to find the common parent, so there has to be one.
    if (shown == 0) return;
    vec3 middle(0);
    for (size_t i = 0; i < shown; ++i) middle += render[i]->object.LocalPosition() / float(shown);
    const float size = SizeInBubble(shown);
    GameObject& all = *render[0]->object.Parent();
    all.SetLocalScale(vec3(size));
    // Moves the parent so that the average of the filled places lies at its origin. With two
    // places at x 0 and 1 the middle is 0.5 and the size 1.2, so the parent goes to -0.6 and the
    // pictures appear at -0.6 and 0.6.
    all.SetLocalPosition(-size * middle);
}

// --- A tap ---

void RewardBubble::OnClick() {
    HandOut(pendingRewards, object, {.sound = SFXType::None});
    SetRender();
    SaveData();
    // What found no room keeps the bubble open, unless this game can make none of what is left.
    if (!HasPanddingReward() || IsForNewerGame()) Burst();
}

void RewardBubble::Burst() {
    SoundManager::Play(SFXType::Reward);
    if (burst) burst.Copy(object.Parent(), object.Position());
    // Rewards for a newer game remain, so the bubble is only hidden and keeps its place in the
    // saved list.
    if (HasPanddingReward()) return object.SetActive(false);
    RewardBubbleHelper::Instance->RemoveFromList(*this);
    object.Destroy();
}

void RewardBubble::Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew) {
    for (RewardConfig& reward : pendingRewards) reward = anew(reward);
    SetRender();
    SaveData();
}

}  // namespace com::brenk::merge_game

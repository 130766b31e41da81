#include "game/board/bubbles/VisitBubble.h"

#include "game/board/bubbles/RewardBubbleHelper.h"

namespace com::brenk::merge_game {

REGISTER(VisitBubble)

void VisitBubble::OnActivated() {
    isVisited = true;
    Tweens::KillAllOf(bubble);
    bubble->object.SetLocalPosition(vec3(0));
    bubble->object.SetActive(false);
}

void VisitBubble::Add(const Rewards& rewards, const Component& from) {
    Keep(rewards);
    Show(rewards, from);
}

void VisitBubble::Keep(const Rewards& rewards) {
    if (rewards.empty()) return;
    if (!isVisited) return RewardBubbleHelper::Instance->AddNewBubble(rewards);
    if (!kept) kept = RewardBubbleHelper::Instance->GetEmptyBubble();
    kept->InitWithReward(rewards);
}

void VisitBubble::Show(const Rewards& rewards, const Component& from) {
    if (rewards.empty() || !isVisited) return;
    constexpr float kBetween = 0.1f;
    float wait = 0;
    if (!bubble->IsActive()) {
        bubble->InitRewardBubble();
        wait = kBetween;
    }
    std::vector<Picture> pictures;
    for (const RewardConfig& reward : rewards) AddOnce(pictures, reward.GetRewardSprite());
    for (const Picture& picture : pictures) {
        Delay(wait, {this, [=, this, place = from.object.Position()] { Fly(picture, place); }});
        wait += kBetween;
    }
}

void VisitBubble::Fly(const Picture& picture, vec3 from) {
    start->SetPosition(from);
    const Callback arrive{bubble.Get(), [=, this] { bubble->SetSprite(picture); }};
    if (GameObject* copy = flight->DefaultAnimation(arrive)) copy->Need<Image>().picture = picture;
}

// The window's bubble moves to the middle of the window, where the one over the board appears.
void VisitBubble::Leave() {
    isVisited = false;
    if (kept) std::exchange(kept, {})->Appear();
    if (!bubble->IsActive()) return;
    MoveTo(bubble, this, seconds);
    ScaleTo(bubble, 0.7f, seconds);
}

}  // namespace com::brenk::merge_game

/*
 * Fills a bubble with pictures of rewards, shows it with stars for a moment and then sends a copy
 * of it flying. Both ways of showing lead through PlayBubbleAnimation, which waits before Fly
 * starts the flight, and differ in its direction and in how they treat missing rewards. The
 * callback is handed along the whole way to the flight.
 */
#include "game/presentation/effects/BubbleFxView.h"

#include "game/core/time/CoroutineRunner.h"

namespace com::brenk::merge_game {

REGISTER(BubbleFxView)

namespace {

// The newest rewards come first.
void ShowRewards(const std::vector<Ref<Image>>& slots, const std::vector<RewardConfig>& rewards) {
    for (size_t i = 0; i < slots.size(); ++i) {
        const bool isFilled = i < rewards.size();
        slots[i]->object.SetActive(isFilled);
        // Counts from the back: of the rewards A, B and C, two slots show C and B, and A is left
        // out.
        if (isFilled) slots[i]->picture = rewards[rewards.size() - 1 - i].GetRewardSprite();
    }
}

// Both are copies of one template.
void MakeAlike(const GameObject& copy, const GameObject& original) {
    const auto to = copy.GetAllBelow<Image>(), from = original.GetAllBelow<Image>();
    // Pictures are paired by their position below each object, so both need the same order. The
    // shorter list sets the end.
    for (size_t i = 0; i < std::min(to.size(), from.size()); ++i) {
        to[i]->picture = from[i]->picture;
        to[i]->object.SetActive(from[i]->object.IsActive());
    }
}

}  // namespace

void BubbleFxView::Show(const Rewards* mainGameRewardConfig, const Rewards* metaRewardConfig, Callback action) {
    // Both bubbles get the same action, so with rewards in both it is called twice.
    PlayBubbleAnimation(mainGameBubble, mainGameRewardConfig, false, action);
    PlayBubbleAnimation(metaGameBubble, metaRewardConfig, false, action);
}

void BubbleFxView::ShowTravelToGameAnimation(const Rewards* mainGameRewardConfig, const Rewards* metaRewardConfig,
                                             Callback action) {
    // Only a null pointer leaves the bubble as it is. An empty list is passed on and hides it.
    if (mainGameRewardConfig) PlayBubbleAnimation(mainGameBubble, mainGameRewardConfig, true, action);
    if (metaRewardConfig) PlayBubbleAnimation(metaGameBubble, metaRewardConfig, true, action);
}

void BubbleFxView::PlayBubbleAnimation(const BubbleFXViewAnimationConfig& config, const Rewards* rewards,
                                       bool isReversAnimation, Callback callback) {
    if (!rewards || rewards->empty()) return config.bubbleObject->SetActive(false);
    ShowRewards(config.rewardImages, *rewards);
    config.bubbleObject->SetActive(true);
    config.starParticles->Restart();
    // Captures by value, which copies the config behind the reference too, because the call has
    // long returned when the wait ends.
    const auto fly = [=, this] {
        isReversAnimation ? StartBaloonTravelToGameAnimation(config, callback)
                          : StartBaloonTravelAnimation(config, callback);
    };
    CoroutineRunner::instance().Wait(0.45f, {this, fly});
}

void BubbleFxView::StartBaloonTravelAnimation(const BubbleFXViewAnimationConfig& config, Callback callback) {
    Fly(config, std::move(callback), false);
}

void BubbleFxView::StartBaloonTravelToGameAnimation(const BubbleFXViewAnimationConfig& config, Callback callback) {
    Fly(config, std::move(callback), true);
}

void BubbleFxView::Fly(const BubbleFXViewAnimationConfig& config, Callback callback, bool isReversed) {
    // The copy flies in place of the bubble, so it takes over the pictures before the bubble is
    // hidden. There may be no copy, and then the bubble just goes.
    if (GameObject* copy = config.bubbleAnimation->DefaultAnimation(std::move(callback), isReversed))
        MakeAlike(*copy, *config.bubbleObject);
    config.bubbleObject->SetActive(false);
}

}  // namespace com::brenk::merge_game

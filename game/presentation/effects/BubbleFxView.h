#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/views/BaseView.h"
#include "game/presentation/flights/ObjectMoveAnimation.h"

namespace com::brenk::merge_game {

// A bubble that shows rewards, and how it flies.
struct BubbleFXViewAnimationConfig {
    Ref<ObjectMoveAnimation> bubbleAnimation;  // to the travel button, or from it; its copies look like the bubble
    Ref<GameObject> bubbleObject;
    Ref<ParticleSystem> starParticles;
    std::vector<Ref<Image>> rewardImages;
    FIELDS(bubbleAnimation, bubbleObject, starParticles, rewardImages)
};

// Shows in bubbles what was won for the other island, and lets them fly there, or from there to here.
class BubbleFxView : public BaseView {
public:
    using Rewards = std::vector<RewardConfig>;

    using BaseView::Show;
    // Each bubble calls back when it has arrived; one without rewards hides and never does.
    void Show(const Rewards* mainGameRewardConfig, const Rewards* metaRewardConfig, Callback action);
    // Here a bubble whose rewards are none stays as it is.
    void ShowTravelToGameAnimation(const Rewards* mainGameRewardConfig, const Rewards* metaRewardConfig,
                                   Callback action);

    void PlayBubbleAnimation(const BubbleFXViewAnimationConfig& config, const Rewards* rewards, bool isReversAnimation,
                             Callback callback);
    void StartBaloonTravelAnimation(const BubbleFXViewAnimationConfig& config, Callback callback);
    void StartBaloonTravelToGameAnimation(const BubbleFXViewAnimationConfig& config, Callback callback);

    FIELDS_OF(BaseView, mainGameBubble, metaGameBubble)

private:
    void Fly(const BubbleFXViewAnimationConfig& config, Callback callback, bool isReversed);

    BubbleFXViewAnimationConfig mainGameBubble;
    BubbleFXViewAnimationConfig metaGameBubble;
};

}  // namespace com::brenk::merge_game

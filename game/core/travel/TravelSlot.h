#pragma once

#include "game/board/bubbles/UIRewardBubble.h"
#include "game/core/travel/StaticGamePlayConfig.h"
#include "game/presentation/panels/UIAnimationView.h"

namespace com::brenk::merge_game {

// The card of one place on the travel map: whether one is there, may go there, and what waits there.
class TravelSlot : public Component {
public:
    void SetDetail(const StaticGamePlayConfig& place);
    void OnGoButton();
    UIAnimationView* GetCardAnimation() const { return cardAnimation.Get(); }

    FIELDS_OF(Component, picture, title, hereMark, goButton, lockedButton, energyBadge, redDot, counter, counterText,
              metaLock, mainBubble, metaBubble, cardAnimation)
    OPERATIONS(OnGoButton)

private:
    void Reset();
    void ShowLocked(const StaticGamePlayConfig& place);
    void ShowWhatWaits();
    UIRewardBubble& OwnBubble() const;

    Ref<Image> picture;
    Ref<Label> title;
    Ref<GameObject> hereMark, goButton, lockedButton, energyBadge, redDot, counter;
    Ref<Label> counterText;
    Ref<GameObject> metaLock;
    Ref<UIRewardBubble> mainBubble, metaBubble;
    Ref<UIAnimationView> cardAnimation;
    std::string sceneName;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/bubbles/UIRewardBubble.h"
#include "game/core/entrances/UIAnimationView.h"
#include "game/core/scenes/StaticGamePlayConfig.h"

namespace com::brenk::merge_game {

struct ActiveEventRemoteAssetData;

// The card of one place on the travel map: whether one is there, may go there, and what waits there.
class TravelSlot : public Component {
public:
    void SetDetail(const StaticGamePlayConfig& place);
    // An event that is neither announced nor running shows no card.
    void SetDetail(const std::shared_ptr<ActiveEventRemoteAssetData>& event);
    void OnGoButton();
    bool IsMetaSlot() const;
    void ShowArrow() { tutorialArrow->SetActive(true); }

    Button* GoButton() const { return goButton.Get(); }
    UIAnimationView* GetCardAnimation() const { return cardAnimation.Get(); }

    FIELDS_OF(Component, picture, title, hereMark, goButton, lockedButton, energyBadge, eventEnergyBadge, redDot,
              counter, counterText, startInLabel, timerButton, timerText, tutorialArrow, metaLock, mainBubble,
              metaBubble, cardAnimation)
    OPERATIONS(OnGoButton)

private:
    void ShowPlace(const std::string& scene, const std::string& term, const Picture& postcard);
    void Reset();
    void ShowLocked(const StaticGamePlayConfig& place);
    void ShowWhatWaits();
    void ShowEvent(DateTime now);
    bool IsHere() const;

    Ref<Image> picture;
    Ref<Label> title;
    Ref<GameObject> hereMark;
    Ref<Button> goButton;
    Ref<GameObject> lockedButton, energyBadge, eventEnergyBadge, redDot, counter;
    Ref<Label> counterText;
    Ref<GameObject> startInLabel, timerButton;
    Ref<Label> timerText;
    Ref<GameObject> tutorialArrow, metaLock;
    Ref<UIRewardBubble> mainBubble, metaBubble;
    Ref<UIAnimationView> cardAnimation;

    std::string sceneName;
    std::shared_ptr<ActiveEventRemoteAssetData> event;  // none for a place that is always there
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/bubbles/VisitBubble.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PriceButton.h"
#include "game/shop/wheel/WheelView.h"

namespace com::brenk::merge_game {

// The wheel that turns for gems, some times a day. Its sections are dealt anew for each turn.
class PremiumSpinWheelView : public WheelView {
public:
    void Show(Callback action = {}, bool isForceShow = false) override;  // nothing happens when there is no turn today
    void OnGemsSpinButtonClick();

    void Init() override;
    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(WheelView, remainingTurnText, visit, slotParent, upgradeEffect, claimEffect, characterName,
              characterParent, characterAnimationName)
    OPERATIONS(OnGemsSpinButtonClick)

private:
    using Reward = PremiumSpinWheelRewardConfig;

    void StartTurn();
    Routine GoOn(int section, Reward reward);
    Routine DealAnew();
    void ShowSections();

    Ref<LocalizedLabel> remainingTurnText;
    Ref<VisitBubble> visit;
    Ref<GameObject> slotParent;           // the ring of sections
    Ref<ParticleSystem> upgradeEffect;    // when sections are dealt
    Ref<ParticleSystem> claimEffect;      // when one was won
    std::string characterName = "Niles";  // who stands beside the wheel
    Ref<GameObject> characterParent;
    std::string characterAnimationName = "Idle";
    int shownTurn = 0;
};

// The sign of the premium wheel: grey from the last turn of a day until the next morning.
class PremiumSpinWheelSign : public Component {
public:
    void OnActivated() override { Start(LookEachSecond()); }

    FIELDS_OF(Component, label)

private:
    Routine LookEachSecond();

    Ref<LocalizedLabel> label;
};

}  // namespace com::brenk::merge_game

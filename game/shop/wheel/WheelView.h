#pragma once

#include "game/core/views/BaseView.h"
#include "game/shop/wheel/PremiumSpinWheelConfig.h"
#include "game/shop/wheel/SpinWheel.h"

namespace com::brenk::merge_game {

// A window with a wheel of fortune. What a turn brings belongs to the player as soon as the wheel begins to turn;
// nobody leaves before it has landed.
class WheelView : public BaseView {
public:
    void Hide() override;
    void OnShowStart() override;

    FIELDS_OF(BaseView, spinWheel, spinButton, rewardIconDirectory)

protected:
    void Turn(int section, Callback onLanded);
    void AwaitTurn();
    Picture PictureOf(RewardIconId energy) const;  // a size that content doesn't know looks small

    Ref<SpinWheel> spinWheel;
    Ref<Button> spinButton;

private:
    OrderedMap<RewardIconId, Picture> rewardIconDirectory;  // how energy looks
};

}  // namespace com::brenk::merge_game

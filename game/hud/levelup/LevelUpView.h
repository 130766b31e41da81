#pragma once

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// A new level: the number, a feast, and what the player got for it. Who opens the view has paid that already; here it
// is seen, and flies to its counters at the end.
class LevelUpView : public BaseView {
public:
    using BaseView::Show;
    void Show(int level, Callback onHide);        // counted from 0
    void OnShow(int level, Callback whenHidden);  // fills it, just before it opens
    void Hide() override;

    void OnViewShowDone() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, levelText, rewardTextParam, reward, dancers, fireworks)

private:
    Routine Dance();

    Ref<Label> levelText;
    Ref<Label> rewardTextParam;  // what the player got flies from here
    Ref<GameObject> reward;      // the card around it, gone when there is nothing
    std::vector<Ref<Animator>> dancers;
    Ref<GameObject> fireworks;
    RoutineRun dance;

    // Both are used once each time the view is shown.
    UnlockRewardsConfig unlockRewards;
    Callback onHide;
};

}  // namespace com::brenk::merge_game

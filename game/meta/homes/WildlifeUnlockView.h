#pragma once

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class MetaCreatureAreaUnlocker;

// Somebody has found home, and the player tucks it in. What that brings is paid already; here it is seen, and flies to
// its counters at the end.
class WildlifeUnlockView : public BaseView {
public:
    using BaseView::Show;
    void Show(const MetaCreatureAreaUnlocker& home, Callback whenHidden);
    void Hide() override;

    void OnViewHideDone() override;

    FIELDS_OF(BaseView, creatureImage, creatureName, rewardText)

private:
    void OnShow(const MetaCreatureAreaUnlocker& home);

    Ref<GameObject> creatureImage;  // where it stands
    Ref<Label> creatureName;
    Ref<Label> rewardText;

    // Both are used once each time the view is shown.
    UnlockRewardsConfig unlockRewards;
    Callback onHide;
};

}  // namespace com::brenk::merge_game

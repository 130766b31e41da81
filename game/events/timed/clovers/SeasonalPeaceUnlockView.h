#pragma once

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// A piece of the season was never made before. What it brings is the player's already; it flies when this closes.
class SeasonalPeaceUnlockView : public BaseView {
public:
    using BaseView::Show;
    void Show(int itemId, int level, const UnlockRewardsConfig& config, Callback onHide = {});
    void Hide() override;

    FIELDS_OF(BaseView, unlockItemImage, unlockItemName, rewardTextParam)

private:
    Ref<Image> unlockItemImage;
    Ref<Label> unlockItemName;
    Ref<Label> rewardTextParam;
    UnlockRewardsConfig unlockRewards;
    Callback hidden;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// Shows over an item what it has to give next. It is red after a tap that found no room for it.
class PendingRewardView : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(const Picture& picture);
    void Show(const Rewards& pending);  // the first one; with none it goes
    void SetRedBG() { SetRed(true); }
    void Hide(Callback onHideComplete = {}) override;
    bool AddToLastOpenView() const override { return false; }

    FIELDS_OF(BaseItemPopup, rewardImage, bgImage, pointImage, redColor)

private:
    void SetRed(bool isRed);

    Ref<Image> rewardImage;
    Ref<Image> bgImage;
    Ref<Image> pointImage;  // the tip below
    Color redColor{1, 0.4f, 0.35f, 1};
};

}  // namespace com::brenk::merge_game

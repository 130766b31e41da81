#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Shows what was just won: what is for this island, and what is for the other.
class YourRewardPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(const Rewards& normalRewardConfigs, const Rewards& metaRewardConfigs, Callback hideAction);

    void OnShowStart() override;  // they pop up one after the other
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, normalRewardBubble, metaRewardBubble, nomralRewardImages, metaRewardImages, popCurve, metaPlace)

private:
    Ref<GameObject> normalRewardBubble;
    Ref<GameObject> metaRewardBubble;
    std::vector<Ref<Image>> nomralRewardImages;
    std::vector<Ref<Image>> metaRewardImages;
    Curve popCurve;
    vec2 metaPlace{0};  // of the other island's panel beside this one's
    Callback hideAction;
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"
#include "game/shop/pixies/AdPixi.h"

namespace com::brenk::merge_game {

// One of a film pixie's presents.
class AdpixiSlotView : public Component {
public:
    void Show(const RewardConfig& present);
    void OnFreeButtonClick();
    void OnInfoButtonClick();

    FIELDS_OF(Component, iconImage, itemNameText, button)
    OPERATIONS(OnFreeButtonClick, OnInfoButtonClick)

private:
    Ref<Image> iconImage;
    Ref<Label> itemNameText;
    Ref<Button> button;
    RewardConfig rewardConfig;
};

// All presents of a film pixie. For a film the player gets one; then the pixie goes, as it does when the film was
// closed early.
class AdPixiRewardView : public BaseView {
public:
    using BaseView::Show;
    void Show(AdPixi& pixi);
    void OnFilmShown(bool isWatched, const RewardConfig& present);

    void OnHideStart() override;

    FIELDS_OF(BaseView, adpixiSlotViews)

private:
    void Give(const RewardConfig& present);

    std::vector<Ref<AdpixiSlotView>> adpixiSlotViews;
    Ref<AdPixi> pixi;
    OrderedMap<int, int> presents;  // item id → level, as the analytics services are told
    bool isRewardClaim = false;
};

}  // namespace com::brenk::merge_game

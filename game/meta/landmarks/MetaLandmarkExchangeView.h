#pragma once

#include "game/core/views/BaseView.h"
#include "game/meta/landmarks/MetaLandmarkItem.h"

namespace com::brenk::merge_game {

// All landmarks that could stand on a hill. One that is tapped stands there at once; it stays if the player keeps it,
// and goes when the window closes in any other way.
class MetaLandmarkExchangeView : public BaseView {
public:
    using BaseView::Show;
    void Show(MetaLandmarkItem& hill);
    void Choose(const RewardConfig& landmark);
    void OnOkButtonClick();

    void OnHideStart() override;

    FIELDS_OF(BaseView, landmarkNameText, container, landmarkStorageViewItem, keepButton)
    OPERATIONS(OnOkButtonClick)

private:
    Ref<Label> landmarkNameText;
    Ref<GameObject> container;
    Template landmarkStorageViewItem;
    Ref<Button> keepButton;
    Ref<MetaLandmarkItem> landmark;
    RewardConfig shown;
};

// A landmark in the window from which the player chooses one for a hill.
class LandmarkStorageViewItem : public Component {
public:
    void SetDetails(const RewardConfig& landmark);
    void SetSelected(const RewardConfig& chosen);
    void OnButtonClick();

    FIELDS_OF(Component, iconImage, selectedFrame)
    OPERATIONS(OnButtonClick)

private:
    Ref<Image> iconImage;
    Ref<GameObject> selectedFrame;
    RewardConfig mine;
};

}  // namespace com::brenk::merge_game

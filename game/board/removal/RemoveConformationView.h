#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Asks whether an item shall really go.
class RemoveConformationView : public BaseView {
public:
    using BaseView::Show;
    void Show(int itemId, int level, Callback onYes);

    void OnYesButtonClick();
    void OnNoButtonClick() { Hide(); }

    FIELDS_OF(BaseView, itemImage)
    OPERATIONS(OnYesButtonClick, OnNoButtonClick)

private:
    Ref<Image> itemImage;
    Callback yesAction;
};

// Tells how the shovel is used.
class RemoveUsePopUp : public BaseView {
public:
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView)
    OPERATIONS(OnCloseButtonClick)
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class BaseItem;

// Offers to merge all that is like an item, wherever on the board it lies.
class MergePopup : public BaseView {
public:
    using BaseView::Show;
    void Show(const Picture& picture, const BaseItem& item);

    void OnMergeButtonClick();
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView, itemImage)
    OPERATIONS(OnMergeButtonClick, OnCloseButtonClick)

private:
    Ref<Image> itemImage;
    int itemId = 0;
    int level = 0;
};

// Tells of a great merge.
class SuperMergeView : public BaseView {
public:
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView)
    OPERATIONS(OnCloseButtonClick)
};

}  // namespace com::brenk::merge_game

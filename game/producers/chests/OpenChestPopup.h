#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Asks whether to open a chest, and shows what may be in it.
class OpenChestPopup : public BaseView {
public:
    using BaseView::Show;
    void Show(const Picture& mainSprite, const std::vector<Picture>& itemSprite, Callback onOpen, Callback onCancel,
              int ItemID);
    void OnOpenButton();
    void OnCancelButton();

    FIELDS_OF(BaseView, mainItemImage, itemPrefab, itemPerant, titleText, messageText, openButton)
    OPERATIONS(OnOpenButton, OnCancelButton)

private:
    Ref<Image> mainItemImage;
    Template itemPrefab;
    Ref<GameObject> itemPerant;
    Ref<Label> titleText;
    Ref<Label> messageText;
    Ref<Button> openButton;
    Callback openAction;
    Callback cancelAction;
};

// Tells exactly what a chest can hold, and how likely each is.
class ChestRewardInfoPopup : public BaseView {
public:
    using BaseView::Show;
    void Show(int itemId, int itemLevel);
    void OnCloseButton() { Hide(); }

    FIELDS_OF(BaseView, titleText, contentIcon, containers, itemUiPrefab)
    OPERATIONS(OnCloseButton)

private:
    void Fill(int itemId, int itemLevel);
    void AddContainer(RewardType type, const RewardProbabilityConfig& config);

    Ref<Label> titleText;
    Ref<Image> contentIcon;
    Ref<ScrollList> containers;  // a row for each kind of reward
    Template itemUiPrefab;
};

}  // namespace com::brenk::merge_game

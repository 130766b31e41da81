#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class BaseItem;

// A family of sleepers in a window about what holds them: how many of it there may be.
class SleepersInChest : public Component {
public:
    virtual void SetMetaChestRewards(const AnimalProbabilityConfig& sleepers) = 0;
    FIELDS_OF(Component)
};

// Asks whether to open a chest, and shows what may be in it.
class OpenChestPopup : public BaseView {
public:
    using BaseView::Show;
    void Show(const BaseItem& chest, Callback onOpen);
    void OnOpenButton();

    FIELDS_OF(BaseView, mainItemImage, itemPrefab, metaOpenChestRewards, itemPerant, titleText, messageText)
    OPERATIONS(OnOpenButton)

protected:
    virtual std::string QuestionFor(const BaseItem& chest) const;  // a term

private:
    Ref<Image> mainItemImage;
    Template itemPrefab;            // for a thing that may be in it
    Template metaOpenChestRewards;  // for a family that sleeps there
    Ref<GameObject> itemPerant;
    Ref<Label> titleText;
    Ref<Label> messageText;
    Callback openAction;
};

// An `OpenChestPopup` for an item that would like to leave for good. Why stands in the texts: "unicorn leaves".
class FarewellView : public OpenChestPopup {
public:
    FIELDS_OF(OpenChestPopup)

private:
    std::string QuestionFor(const BaseItem& traveller) const override;
};

// Tells exactly what a chest can hold, and how likely each is.
class ChestRewardInfoPopup : public BaseView {
public:
    using BaseView::Show;
    void Show(int itemId, int itemLevel);
    void OnCloseButton() { Hide(); }

    FIELDS_OF(BaseView, titleText, contentIcon, containers, itemUiPrefab, metaOpenChestRewards)
    OPERATIONS(OnCloseButton)

private:
    void Fill(int itemId, int itemLevel);
    void AddContainer(RewardType type, const RewardProbabilityConfig& config);
    void AddSleepers(const std::vector<AnimalProbabilityConfig>& families);

    Ref<Label> titleText;
    Ref<Image> contentIcon;
    Ref<ScrollList> containers;  // a row for each kind of reward
    Template itemUiPrefab;
    Template metaOpenChestRewards;
};

}  // namespace com::brenk::merge_game

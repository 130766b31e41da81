#pragma once

#include "game/board/info/PendingRewardView.h"
#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

// Somebody of the second island who is awake. As long as there is dew for him, he thinks of a drop; a tap gives him
// one, and after a while he is thirsty again.
class MetaFeedItem : public BaseItem {
public:
    void OnFeedItemAvalible(bool isAvalible);

    // In a lesson he drinks when the lesson asks for it.
    void TutorialOrder();
    void OnTutorialClickAction();

    void OnItemClicked() override;
    void OnLeave() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    FIELDS_OF(BaseItem, pendingRewardView)

private:
    void BeThirsty();
    void OnFeedButtonClick();

    Ref<PendingRewardView> pendingRewardView;  // the drop
    bool isFeedAvalible = false;
    DelayedCall nextThirst;
};

}  // namespace com::brenk::merge_game

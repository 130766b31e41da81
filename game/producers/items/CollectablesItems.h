#pragma once

#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

class ConformationPopup;

// Something that a tap turns into what it is worth: coins, gems and keys, or goods for the inventory. The smallest
// coins and gems must be merged first.
class CollectablesItems : public BaseItem {
public:
    void CollectItem();
    bool IsInventoryItems() const;
    bool IsFinalItem() const;
    int Size() const { return size; }

    bool CanMergeItem() const override { return BaseItem::CanMergeItem() && !IsInventoryItems(); }
    void OnItemPut(BaseCell* putCell) override;
    void OnItemClicked() override;

    FIELDS_OF(BaseItem, size, conformationPopup)
    OPERATIONS(CollectItem)

private:
    bool IsTaken() const { return MyCell().Item() != this; }
    bool IsAskedFor() const;
    void AskFirst();

    int size = 0;  // what it is worth
    Ref<ConformationPopup> conformationPopup;
};

}  // namespace com::brenk::merge_game

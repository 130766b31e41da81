#pragma once

#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

// A bed of the second island. It stands where it belongs, and shows its owner once his home is awake.
class MetaHabitatItem : public BaseItem {
public:
    bool CanMoveItem() const override { return false; }
    bool CanCallHold() const override { return false; }
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    FIELDS_OF(BaseItem, empty)

private:
    Picture empty;  // while the home sleeps
};

}  // namespace com::brenk::merge_game

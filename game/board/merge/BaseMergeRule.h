#pragma once

#include "game/board/cells/BaseCell.h"

namespace com::brenk::merge_game {

// One thing that a drop can mean. The first rule that applies has dealt with the drop.
class BaseMergeRule {
public:
    using OnRuleValid = std::function<void(BaseCell& pickCell, BaseCell* dropCell)>;

    explicit BaseMergeRule(OnRuleValid onRuleValid) : onRuleValid(std::move(onRuleValid)) {}
    virtual ~BaseMergeRule() = default;
    virtual bool CanPutItem(BaseCell& pickCell, BaseCell* dropCell) = 0;

protected:
    bool Apply(bool isValid, BaseCell& pickCell, BaseCell* dropCell) const {
        if (isValid) onRuleValid(pickCell, dropCell);
        return isValid;
    }

private:
    OnRuleValid onRuleValid;
};

// The drop cell is no place for an item.
class PutCellBlock : public BaseMergeRule {
public:
    using BaseMergeRule::BaseMergeRule;
    bool CanPutItem(BaseCell& pickCell, BaseCell* dropCell) override;
};

// Two of a kind.
class SameTypeMerge : public BaseMergeRule {
public:
    using BaseMergeRule::BaseMergeRule;
    bool CanPutItem(BaseCell& pickCell, BaseCell* dropCell) override;
};

// The last crystal goes with anything that can merge.
class CrystalBoosterMerge : public BaseMergeRule {
public:
    using BaseMergeRule::BaseMergeRule;
    bool CanPutItem(BaseCell& pickCell, BaseCell* dropCell) override;
};

// The last instant worker helps whoever it is dropped on.
class InstantWorkerBoosterMerge : public BaseMergeRule {
public:
    using BaseMergeRule::BaseMergeRule;
    bool CanPutItem(BaseCell& pickCell, BaseCell* dropCell) override;
};

// How items of one kind are placed that don't follow the rules above: castles, dragons.
class BasePlacementRule : public Referable {
public:
    virtual std::vector<Ref<BaseItem>> PlaceItem(BaseCell& pickCell, BaseCell* dropCell) = 0;  // what it pushed out

    FIELDS()
};

}  // namespace com::brenk::merge_game

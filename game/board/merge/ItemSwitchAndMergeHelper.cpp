#include "game/board/merge/ItemSwitchAndMergeHelper.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/popups/MessageView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

REGISTER(ItemSwitchAndMergeHelper)

namespace {

constexpr size_t kSmallestGroup = 3;

// A booster is an item of its chain's top level.
bool IsBooster(const BaseItem& item, int itemId) { return item.MyItemID() == itemId && !item.CanMergeItem(); }

bool IsHelpFor(const BaseItem& there, const BaseItem& item) {
    return IsBooster(item, ItemIDConstant::InstantWorker) && there.CanUseInstantWorker();
}

// An item that can't lie where it was dropped goes home.
void Refuse(BaseCell& pickCell) {
    SoundManager::Play(SFXType::Refused);
    pickCell.ResetLastPosition();
}

// Whatever kept it from lying there answers: land says what it waits for, and a tree what one can do with it.
void TellWhyRefused(BaseCell& dropCell) {
    if (dropCell.IsBlock())
        dropCell.OnCellClick();
    else if (BaseItem* there = dropCell.Item())
        there->OnItemClicked();
}

// Whether an item of this chain and level can merge with the one on the cell.
bool IsLike(const BaseCell* cell, int itemId, int level) {
    const BaseItem* there = cell && !cell->IsBlock() ? cell->Item() : nullptr;
    return there && there->MyItemID() == itemId && there->Level() == level && there->CanMergeItem();
}

// Whoever drops a thing on its like expects both to merge. Until the lessons are over, this says what is missing. Where
// the like found room beside the thing, two wait for a third. A like at a corner of the thing doesn't count.
void TellWhyNotMerged(const BaseCell& dropCell) {
    if (!isInLesson() || isLessonRunning() || !dropCell.HasItem()) return;
    const BaseItem& item = *dropCell.Item();
    auto beside = dropCell.GetNeighborCell();
    std::erase_if(beside, [&](auto* near) { return !BaseItem::IsMyTypeAndLevel(*near->Item(), item); });
    for (BaseCell* near : beside)
        if (near->IsBlock()) return near->OnCellClick();
    const auto awake = AreaManager::Instance->GetSameTypeMergebleItemCell(item.MyItemID(), item.Level());
    if (awake.size() < kSmallestGroup) return;
    const auto isAtCorner = [&](const BaseCell* cell) {
        return cell != &dropCell && glm::distance(cell->Position(), dropCell.Position()) < 1.5f;
    };
    if (!beside.empty())
        ToastMessageView::Tell("Push the third");
    else if (std::ranges::any_of(awake, isAtCorner))
        ToastMessageView::Tell("Corners don't count");
}

void PutDown(BaseCell& cell) {
    SoundManager::Play(SFXType::ObjectSnap, cell.Item()->Level());
    cell.ResetLastPosition();
}

}  // namespace

// --- What a drop means ---

Drop ItemSwitchAndMergeHelper::MeaningOf(const BaseCell& pickCell, const BaseCell* dropCell) const {
    const BaseItem& item = *pickCell.Item();
    if (placementRules.Get(item.MyItemID())) return Drop::PlacementRule;
    if (dropCell == &pickCell) return Drop::OwnCell;
    if (!item.CanMoveItem()) return Drop::Nothing;
    const BaseItem* there = dropCell ? dropCell->Item() : nullptr;
    if (there && Contains(itemCanNotPlaceOn, there->MyItemID())) return Drop::Delivery;
    const bool isPlace = there ? !dropCell->IsBlock() && there->CanMoveItem() : dropCell && dropCell->IsFree();
    if (!isPlace) return Drop::PutCellBlock;
    if (!there) return Drop::Switch;

    const bool canMerge = there->CanMergeItem();
    if (canMerge && item.CanMergeItem() && BaseItem::IsMyTypeAndLevel(item, *there)) return Drop::SameTypeMerge;
    if (canMerge && IsBooster(item, ItemIDConstant::Crystal) && there->MyItemID() != ItemIDConstant::Crystal)
        return Drop::CrystalBoosterMerge;
    return IsHelpFor(*there, item) ? Drop::InstantWorkerBoosterMerge : Drop::Switch;
}

void ItemSwitchAndMergeHelper::CheckForSwitchOrMerge(BaseCell& pickCell, BaseCell* dropCell) {
    if (!pickCell.HasItem()) return;
    switch (MeaningOf(pickCell, dropCell)) {
        case Drop::PlacementRule:
            return PlaceByRule(pickCell, dropCell);
        case Drop::OwnCell:
            return PutDown(pickCell);
        case Drop::Nothing:
            return;
        case Drop::Delivery:
            return GiveTo(*dropCell->Item(), pickCell);
        case Drop::PutCellBlock:
            Refuse(pickCell);
            if (dropCell) TellWhyRefused(*dropCell);
            return;
        case Drop::SameTypeMerge:
            return MergeItems(pickCell, *dropCell);
        case Drop::CrystalBoosterMerge:
            return UseCrystalBooster(pickCell, *dropCell);
        case Drop::InstantWorkerBoosterMerge:
            return UseInstantWorkerBooster(pickCell, *dropCell);
        case Drop::Switch:
            return SwitchCellItems(pickCell, *dropCell);
    }
}

// --- Put down, given or moved ---

void ItemSwitchAndMergeHelper::PlaceByRule(BaseCell& pickCell, BaseCell* dropCell) {
    const auto rule = placementRules.Get(pickCell.Item()->MyItemID());
    for (auto& pushedOut : rule->PlaceItem(pickCell, dropCell))
        if (pushedOut) PushAside(*pushedOut, pushedOut->MyCell());
}

// An item that can't be pushed aside may want what is dropped on it: a thing that it asks for, or an `InstantWorker` of
// the top level.
void ItemSwitchAndMergeHelper::GiveTo(BaseItem& to, BaseCell& pickCell) {
    BaseItem& item = *pickCell.Item();
    if (to.TakeDelivery(item)) return SoundManager::Play(SFXType::ObjectSnap);
    if (IsHelpFor(to, item))
        to.UseBooster(item);
    else
        Refuse(pickCell);
}

// The item takes the drop cell; what stood there goes to the nearest free one.
void ItemSwitchAndMergeHelper::SwitchCellItems(BaseCell& pickCell, BaseCell& dropCell) {
    BaseItem* dragged = pickCell.Item();
    BaseItem* displaced = dropCell.Item();
    pickCell.PutItem(nullptr);
    if (displaced) PushAside(*displaced, dropCell, &pickCell);
    dropCell.PutItem(dragged);
    PutDown(dropCell);
    OnOnItemSwitch(dropCell);
}

// Where its land is full, an item that finds no room beside it takes the cell that the dragged one has left on the same
// land, though something may hide that cell.
void ItemSwitchAndMergeHelper::PushAside(BaseItem& item, const BaseCell& from, BaseCell* left) {
    const auto isOnItsLand = [&](const BaseCell& cell) { return &cell.MyArea() == &from.MyArea(); };
    BaseCell* place = from.MyArea().FindNearestEmpty(from);
    const bool isFarOff = place && !isOnItsLand(*place) && place != from.GetNearEmptyCell();
    if (left && (!place || (isFarOff && isOnItsLand(*left)))) place = left;
    if (!place) return item.ResetItemPosition();
    BaseCell& old = item.MyCell();
    if (old.Item() == &item) old.PutItem(nullptr);
    place->PutItem(&item);
    item.ResetItemPosition();
}

// --- Merging ---

std::vector<Ref<BaseCell>> ItemSwitchAndMergeHelper::GroupOf(BaseCell& pickCell, BaseCell& dropCell) const {
    auto group = dropCell.MyArea().FindNeighborsWithSameItem(&pickCell, dropCell);
    group.push_back(pickCell);
    return group;
}

bool ItemSwitchAndMergeHelper::IsWelcome(BaseCell& pickCell, BaseCell& dropCell) const {
    if (!pickCell.HasItem()) return false;
    const Drop meaning = MeaningOf(pickCell, &dropCell);
    if (meaning == Drop::SameTypeMerge) return GroupOf(pickCell, dropCell).size() >= kSmallestGroup;
    const BaseItem &item = *pickCell.Item(), *there = dropCell.Item();
    return meaning == Drop::Delivery && (there->Wants(item) || IsHelpFor(*there, item));
}

bool ItemSwitchAndMergeHelper::Takes(const BaseCell& pickCell, const BaseCell* dropCell) const {
    if (const auto rule = placementRules.Get(pickCell.Item()->MyItemID())) return rule->Takes(pickCell, dropCell);
    const Drop meaning = MeaningOf(pickCell, dropCell);
    if (meaning != Drop::Delivery) return meaning != Drop::PutCellBlock;
    const BaseItem &item = *pickCell.Item(), *there = dropCell->Item();
    return there->Keeps(item) || IsHelpFor(*there, item);
}

void ItemSwitchAndMergeHelper::MergeItems(BaseCell& pickCell, BaseCell& dropCell) {
    const auto group = GroupOf(pickCell, dropCell);
    if (group.size() >= kSmallestGroup) {
        ItemUpgradeManager::Instance->UpgradeItem(group, dropCell);
    } else {
        SwitchCellItems(pickCell, dropCell);
        TellWhyNotMerged(dropCell);
    }
}

// A crystal is precious: the player is asked first, and it waits at home for the answer.
void ItemSwitchAndMergeHelper::UseCrystalBooster(BaseCell& pickCell, BaseCell& dropCell) {
    if (GroupOf(pickCell, dropCell).size() < kSmallestGroup) return SwitchCellItems(pickCell, dropCell);
    auto* question = GameplayUIManager::Find<MessageView>();
    if (isInLesson() || !question) return MergeByCrystal(pickCell, dropCell);

    pickCell.ResetLastPosition();
    const Ref<BaseCell> pick = pickCell, drop = dropCell;
    const auto leave = [=, this] {
        if (pick->HasItem()) SwitchCellItems(*pick, *drop);
    };
    const auto use = [=, this] { MergeByCrystal(*pick, *drop); };
    question->Show("Use Crystal", "Do you want to use Crystalicon ?", true,
                   {{ButtonType::RedButton, "Cancel", {this, leave}}, {ButtonType::GreenButton, "Ok", {this, use}}},
                   {this, leave});
}

// The board may have changed while the player thought about it.
void ItemSwitchAndMergeHelper::MergeByCrystal(BaseCell& crystalCell, BaseCell& dropCell) {
    if (!crystalCell.HasItem()) return;
    const bool isThere = dropCell.HasItem() && dropCell.Item()->CanMergeItem();
    const auto group = isThere ? GroupOf(crystalCell, dropCell) : std::vector<Ref<BaseCell>>();
    if (group.size() < kSmallestGroup) return SwitchCellItems(crystalCell, dropCell);
    ItemUpgradeManager::Instance->UpgradeItem(group, dropCell);
    if (const BaseItem* made = dropCell.Item()) made->Report({Doing::UseCrystal});
}

void ItemSwitchAndMergeHelper::UseInstantWorkerBooster(BaseCell& pickCell, BaseCell& dropCell) {
    dropCell.Item()->UseBooster(*pickCell.Item());
    BaseItem* left = pickCell.Item();  // what is left of the worker
    if (left && !isInLesson()) PushAside(*left, dropCell);
    if (left) left->ResetItemPosition();
}

// --- From elsewhere ---

// Where two of its kind lie, the item is the third, and needs no room.
bool ItemSwitchAndMergeHelper::CheckForSwitchOrMergeStorage(int itemId, int level, BaseCell* dropCell) {
    if (!dropCell || !RewardConfig{itemId, level}.CanBeMade()) return false;
    if (IsLike(dropCell, itemId, level)) {
        const auto group = dropCell->MyArea().FindNeighborsWithSameItem(nullptr, *dropCell);
        if (group.size() + 1 >= kSmallestGroup && ItemUpgradeManager::Instance->UpgradeItem(group, *dropCell, 1))
            return true;
    }
    if (BaseItem* there = dropCell->Item()) {
        const bool isFixed = !there->CanMoveItem() || Contains(itemCanNotPlaceOn, there->MyItemID());
        if (isFixed || dropCell->IsBlock() || !dropCell->MyArea().FindNearestEmpty(*dropCell)) return false;
        PushAside(*there, *dropCell);
    }
    if (!dropCell->IsFree()) return false;
    SoundManager::Play(SFXType::ObjectSnap, level);
    dropCell->AddItem(itemId, level);
    return true;
}

// --- The preview ---

void ItemSwitchAndMergeHelper::PlayMergeableItemsAnimation(BaseCell& pickCell, BaseCell& dropCell) {
    const Drop meaning = MeaningOf(pickCell, &dropCell);
    Preview(meaning == Drop::SameTypeMerge || meaning == Drop::CrystalBoosterMerge, &pickCell, &dropCell);
}

void ItemSwitchAndMergeHelper::PlayMergeableItemsAnimation(int itemId, int level, BaseCell* dropCell) {
    Preview(IsLike(dropCell, itemId, level), nullptr, dropCell);
}

void ItemSwitchAndMergeHelper::Preview(bool isMerge, BaseCell* pickCell, BaseCell* dropCell) {
    if (isMerge && pickAnimateCell == pickCell && putAnimatecell == dropCell) return;
    StopMergeableItemsAnimation();
    if (!isMerge) return;
    pickAnimateCell = pickCell;
    putAnimatecell = dropCell;
    animatedCell = dropCell->MyArea().FindNeighborsWithSameItem(pickCell, *dropCell);
    for (auto& cell : animatedCell) cell->Item()->PlayMergeAnimation(*dropCell);
}

void ItemSwitchAndMergeHelper::StopMergeableItemsAnimation() {
    for (auto& cell : animatedCell)
        if (cell && cell->HasItem()) cell->Item()->StopMergeAnimation(true);
    animatedCell.clear();
    pickAnimateCell = putAnimatecell = nullptr;
}

}  // namespace com::brenk::merge_game

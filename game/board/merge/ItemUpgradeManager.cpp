/*
 * Merges a group of like items: UpgradeItem makes sure that the catalogue can give the next level,
 * reports the merge, then makes either a character or ordinary new items. Ordinary cells are
 * handled in two passes, first cleared and then refilled, so a cell's place in the list decides
 * whether it gets a new item, keeps its old one or ends up empty. Ripe harvest is gathered in the
 * first pass and handed out after the second.
 */
#include "game/board/merge/ItemUpgradeManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/board/rewards/HandOut.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(ItemUpgradeManager)

namespace {
constexpr float kMergeSeconds = 0.5f;  // until the new item is there
constexpr size_t kPiecesOfCharacter = 3;
}  // namespace

// Each full five makes two, and a rest of three or four makes one more: 8 gives 2 * 1 + 1 = 3. A
// rest of two leaves one old item, so 7 gives two new and one kept. Four is set apart because the
// formula would keep none.
UpgradeSizeStruct ItemUpgradeManager::GetUpgradeSize(int count) {
    if (count == 4) return {1, 1};
    const int fives = count / 5, rest = count % 5;
    return {2 * fives + (rest >= 3), rest == 2};
}

bool ItemUpgradeManager::UpgradeItem(const Cells& cells, BaseCell& dropCell, int more) {
    const BaseItem& first = *cells.front()->Item();
    // Asked before anything changes, so a refusal only has to send the item of the last cell back.
    if (!ResourceManager::Instance->CanGive(first.UpgradeItemID(), first.UpgradeItemLevel()))
        return cells.back()->ResetLastPosition(), false;
    const int count = int(cells.size()) + more;
    SoundManager::Instance->PlayMergeSFX(count);
    dropCell.Item()->Report({.what = Doing::Merge, .count = count});
    if (first.UpgradeItemID() == ItemIDConstant::Character) return CreateCharacter(cells), true;

    // A decoration is completed once; what is left over becomes coins, as all of its pieces do.
    const int made = first.UpgradeItemID(), last = ResourceManager::Instance->GetItemMaxLevel(made);
    // True when this merge reaches the highest level. Five pieces then make one decoration and
    // keep two, where they would otherwise make two.
    const bool isCompleted = Ask(&DecorationManager::IsDecorationItem, made) && first.Level() == last - 1;
    CreateUpgradeItems(cells, isCompleted ? UpgradeSizeStruct{1, count - 3} : GetUpgradeSize(count), dropCell);
    if (isCompleted) DecorationManager::Instance->OnGrassAnimalDiscover(made, last, &dropCell);
    if (count % 5 == 0 && cells.front()->HasItem()) cells.front()->Item()->ShowBonustext(count);
    return true;
}

// The pieces of a character make that character once. What is left over of them stays, and becomes coins as he enters
// the book.
void ItemUpgradeManager::CreateCharacter(const Cells& cells) {
    const int level = cells.front()->Item()->UpgradeItemLevel();
    const auto isHere = [level](const BaseItem* item) {
        return item->MyItemID() == ItemIDConstant::Character && item->Level() == level;
    };
    const bool isNew = std::ranges::none_of(AreaManager::Instance->GetAllItems(), isHere);
    // The min keeps the unsigned subtraction from wrapping when there are fewer than three cells.
    // If the character is already on the board at this level, nothing is left and all pieces go.
    const size_t left = isNew ? cells.size() - std::min(cells.size(), kPiecesOfCharacter) : 0;
    // The first cell is always cleared, as the character will stand there. With five cells, 1 and
    // 2 keep their pieces and 0, 3 and 4 lose theirs.
    for (size_t i = 0; i < cells.size(); ++i)
        i >= 1 && i <= left ? cells[i]->ResetLastPosition() : cells[i]->RemoveItem(nullptr, 0.15f);
    if (!isNew) return;
    OnItemUpgrade(ItemIDConstant::Character, level, {cells.front()});
    cells.front()->UpgradeItemLevel(level, ItemIDConstant::Character, nullptr);
    VFXManager::Instance->PlaySpwanParticle(*cells.front(), {}, 0);
}

void ItemUpgradeManager::CreateUpgradeItems(const Cells& cells, UpgradeSizeStruct size, BaseCell& dropCell) {
    BaseItem& first = *cells.front()->Item();
    // Copied now, because the first item leaves its cell before the new ones are made.
    const int newId = first.UpgradeItemID(), newLevel = first.UpgradeItemLevel();
    // Raised while the old items still lie in their cells, so listeners can look at them.
    OnItemMerge(first.MyItemID(), first.Level(), cells);
    first.AddIfUnknown();
    Rewards harvest = RemoveOldItemFromCell(cells, size, dropCell);

    int left = size.upgradeSize;
    for (auto& cell : cells) {
        if (cell->HasItem()) {  // one that stays
            cell->Item()->PlayHopAnimation(0.5f);
            PlaySpawn(*cell, dropCell);
        } else if (left > 0) {
            --left;
            Report({.what = Doing::Make, .itemId = newId, .level = newLevel, .where = cell->Position()});
            cell->UpgradeItemLevel(newLevel, newId, &dropCell);
            PlaySpawn(*cell, dropCell);
        }
    }
    HandOut(harvest, dropCell, {.isMadeReady = false, .ifFull = IfFull::Float, .delay = kMergeSeconds});
    // Listeners hear once for each new item, with the whole group each time: a merge of five
    // raises this twice.
    for (int i = 0; i < size.upgradeSize; ++i) OnItemUpgrade(newId, newLevel, cells);
}

// The first cells become new items, the next keep theirs, and all others fly into the drop cell. Answers what was ripe.
Rewards ItemUpgradeManager::RemoveOldItemFromCell(const Cells& cells, UpgradeSizeStruct size, BaseCell& dropCell) {
    Rewards harvest;
    for (int i = 0; i < int(cells.size()); ++i) {
        BaseCell& cell = *cells[size_t(i)];
        // For 7 items, sized {2, 1}, cells 0 and 1 are cleared for new items, 2 is kept, and 3 to
        // 6 are cleared and stay empty.
        const bool isKept = i >= size.upgradeSize && i < size.upgradeSize + size.remainItem;
        if (isKept) {
            cell.ResetLastPosition();
            continue;
        }
        // Has to come before the removal, while the cell still has its item to ask.
        Append(harvest, cell.Item()->TakeHarvest());
        cell.RemoveItem(&dropCell, 0.15f);
    }
    return harvest;
}

// The light comes where the item is by then.
void ItemUpgradeManager::PlaySpawn(BaseCell& cell, BaseCell& dropCell) {
    const auto tellItem = [drop = Ref(dropCell)] {
        if (drop && drop->HasItem()) drop->Item()->OnItemMergeDone();
    };
    // Item and cell are held as Refs and tested later, since either may be gone after the delay.
    // An item that has moved is followed to its present cell; without it the light falls on the
    // old one.
    const auto shine = [=, this, item = Ref(cell.Item()), there = Ref(cell)] {
        const Ref<BaseCell> on = item ? item->MyCell() : there;
        if (on) VFXManager::Instance->PlaySpwanParticle(*on, {this, tellItem}, 0);
    };
    VFXManager::Instance->PlayPreSpwanParticle(cell, {}, 0.2f);
    Delay(kMergeSeconds, {VFXManager::Instance.Get(), shine});
}

}  // namespace com::brenk::merge_game

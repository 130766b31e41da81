#include "game/board/removal/ItemRemoveHelper.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(ItemRemoveHelper)

namespace {
bool TakesAway(const BaseItem& item) { return item.CanMoveItem() && !item.Irremovable(); }
}  // namespace

// --- Taking it out, and putting it away ---

void ItemRemoveHelper::ResetShovelPosition() {
    StopGlowing();
    for (BaseCell* cell : AreaManager::Instance->GetUnlockCell())
        if (cell->HasItem() && TakesAway(*cell->Item())) glowing.push_back(*cell->Item());
    for (auto& item : glowing) item->SetShovelAnimation(true);
    Shovel().object.SetPosition(Camera::Main()->ScreenToWorld(Touches::PointerPosition()));
}

void ItemRemoveHelper::SetEnableRemove(bool enable) {
    isRemoveEnable = enable;
    Shovel().object.SetActive(enable);
    if (!enable) StopGlowing();
}

// No item goes on glowing, not even where a lesson has closed its cell meanwhile.
void ItemRemoveHelper::StopGlowing() {
    for (auto& item : std::exchange(glowing, {}))
        if (item) item->SetShovelAnimation(false);
}

// --- Digging ---

// Nothing goes unasked, not even what has come to that cell while the player thought about it.
void ItemRemoveHelper::RemoveItemFormCell(BaseCell* cell) {
    BaseItem* item = cell && isRemoveEnable && !cell->IsBlock() ? cell->Item() : nullptr;
    auto* question = GameplayUIManager::Find<RemoveConformationView>();
    if (question && item && TakesAway(*item)) {
        const auto remove = [chosen = Ref(*item)] {
            if (chosen && chosen->MyCell().Item() == chosen.Get()) Remove(chosen->MyCell());
        };
        question->Show(item->MyItemID(), item->Level(), {this, remove});
    }
    SetEnableRemove(false);
    if (item && !item->CanMoveItem()) item->OnItemClicked();  // it says who digs that up
}

void ItemRemoveHelper::Remove(BaseCell& cell) {
    cell.Item()->Report({Doing::ShovelAway});
    cell.RemoveItem(nullptr, 0.15f);
}

}  // namespace com::brenk::merge_game

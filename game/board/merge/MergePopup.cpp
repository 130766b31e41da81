#include "game/board/merge/MergePopup.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/merge/ItemUpgradeManager.h"

namespace com::brenk::merge_game {

REGISTER(MergePopup)
REGISTER(SuperMergeView)

void MergePopup::Show(const Picture& picture, const BaseItem& item) {
    itemImage->picture = picture;
    itemId = item.MyItemID();
    level = item.Level();
    Show();
}

// The new things come where the first of the old ones lies.
void MergePopup::OnMergeButtonClick() {
    const auto cells = AreaManager::Instance->GetSameTypeMergebleItemCell(itemId, level);
    if (cells.size() > 2) ItemUpgradeManager::Instance->UpgradeItem({cells.begin(), cells.end()}, *cells.front());
    Hide();
}

}  // namespace com::brenk::merge_game

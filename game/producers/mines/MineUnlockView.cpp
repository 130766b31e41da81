/*
 * Fills a row of pictures with the icons of one item, from level 0 upward, each time the window is
 * shown for an item.
 */
#include "game/producers/mines/MineUnlockView.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER(MineUnlockView)

void MineUnlockView::Show(int itemID) {
    Show({this, [=, this] { SetItemUpgrades(itemID); }});
}

void MineUnlockView::SetItemUpgrades(int itemID) {
    const auto& catalogue = *ResourceManager::Instance;
    for (int i = 0; i < int(upgradeImages.size()); ++i) {
        upgradeImages[size_t(i)]->picture = catalogue.GetIconRender(itemID, i);
        // With a top level of 3, pictures 0 to 3 stay visible and the parents of later ones are
        // switched off.
        upgradeImages[size_t(i)]->object.Parent()->SetActive(i <= catalogue.GetItemMaxLevel(itemID));
    }
}

}  // namespace com::brenk::merge_game

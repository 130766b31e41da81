/*
 * Puts one entry of the book into its widgets: the marks, the name, the picture, and a gray
 * material for what isn't known yet.
 */
#include "game/board/discovery/ItemInBook.h"

namespace com::brenk::merge_game {

void ItemInBook::ShowItem(const DiscoveryUiItemConfig& item, bool isKnown) {
    const std::pair<GameObject*, bool> marks[] = {{nextPointer.Get(), item.hasNextPointer},
                                                  {frame.Get(), item.hasFrame},
                                                  {collectionIcon.Get(), item.hasCollectionIcon},
                                                  {actionIcon.Get(), item.hasActoionIcon},
                                                  {axeIcon.Get(), item.hasAxeIcon}};
    // Marks are switched off as well as on, so nothing stays from an item shown here before.
    for (auto& [mark, isShown] : marks)
        if (mark) mark->SetActive(isShown);
    itemName->text = item.GetName();
    itemRender->picture = item.GetRender();
    itemRender->material = isKnown ? nullptr : grayscaleMat;
}

}  // namespace com::brenk::merge_game

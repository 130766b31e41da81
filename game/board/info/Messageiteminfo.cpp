#include "game/board/info/Messageiteminfo.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/goals/discovery/DiscoveryBook.h"

namespace com::brenk::merge_game {

REGISTER(Messageiteminfo)

namespace {

bool IsNamedInStrip(int itemId) {
    return itemId == ItemIDConstant::Coin || itemId == ItemIDConstant::Gems || itemId == ItemIDConstant::Key;
}

}  // namespace

void Messageiteminfo::SetItemInfoUI(const DiscoveryUiItemConfig& item, bool hasSameItem) {
    const std::pair<GameObject*, bool> marks[] = {{nextPointer.Get(), item.hasNextPointer},
                                                  {greenOutLine.Get(), hasSameItem},
                                                  {frame.Get(), item.hasFrame},
                                                  {collectionIcon.Get(), item.hasCollectionIcon},
                                                  {actionIcon.Get(), item.hasActoionIcon},
                                                  {axeIcon.Get(), item.hasAxeIcon},
                                                  {&itemName->object, IsNamedInStrip(item.itemId)}};
    for (auto& [mark, isShown] : marks)
        if (mark) mark->SetActive(isShown);
    itemName->text = item.GetName();

    const DiscoveryBook* book = infoBehaviour ? infoBehaviour->Book() : nullptr;
    const bool isKnown = book && book->IsItemDiscovered(item.itemId, item.itemLevel);
    itemRender->picture = item.GetRender();
    itemRender->material = isKnown ? nullptr : grayscaleMat;
    questionMark->SetActive(!isKnown);
}

}  // namespace com::brenk::merge_game

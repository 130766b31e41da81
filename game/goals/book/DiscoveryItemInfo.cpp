/*
 * Draws one thing of a chain as a shadow, a present or itself, and pays out the present when it is
 * clicked. SetItemInfoUI keeps the thing's config, which the claim later reads. The free functions
 * put such things into rows: ShowThing adds a single one, ShowThings replaces them all.
 */
#include "game/goals/book/DiscoveryItemInfo.h"

#include "game/board/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryItemInfo)

void DiscoveryItemInfo::SetItemInfoUI(const DiscoveryUiItemConfig& item) {
    uiItemConfig = item;
    const auto* book = DiscoveryManager::Instance.Get();
    if (!book) return;
    const bool isMade = book->IsItemDiscovered(item.itemId, item.itemLevel);
    // With level 3 made, level 4 is a plain shadow; level 5 and above get a question mark as well.
    const bool isNext = book->IsItemDiscovered(item.itemId, item.itemLevel - 1);
    const bool isInBox = isMade && !book->IsDiscoveredItemClaim(item.itemId, item.itemLevel);
    ShowItem(item, isMade);
    ShowThing(isMade);
    Rect::Of(itemRender->object)->SetSize(item.ImageSize);
    itemRender->object.SetActive(!isInBox);
    giftBox->Show(isInBox);
    questionMark->SetActive(!isMade && !isNext);
    shine->SetActive(item.hasFrame && isMade && !isInBox);
}

void DiscoveryItemInfo::ShowThing(bool isAwake) {
    // A picture may still be growing out of its box; without this it could stay small or go on
    // changing.
    Tweens::KillAllOf(itemRender->object);
    itemRender->object.SetLocalScale(vec3(1));
    itemRender->color = isAwake ? Color::White : sleepingColor;
}

bool DiscoveryItemInfo::DoesPresentWait() const {
    const auto* book = DiscoveryManager::Instance.Get();
    return book && !book->IsDiscoveredItemClaim(uiItemConfig.itemId, uiItemConfig.itemLevel);
}

void DiscoveryItemInfo::RememberClaim() {
    DiscoveryManager::Instance->AddRewardClaim(uiItemConfig.itemId, uiItemConfig.itemLevel);
}

void DiscoveryItemInfo::OnItemClick() {
    if (!Claim(*this)) return;
    giftBox->StartBlastBoxAnimation(itemRender);
    // The shine was held back while the box was closed.
    shine->SetActive(uiItemConfig.hasFrame);
}

void ShowThing(const DiscoveryUiConfig& page, size_t index, LayoutGroup& rows, const Template& look) {
    auto& thing = *look.Copy(&rows.object).Get<DiscoveryItemInfo>();
    thing.SetItemInfoUI(page.itemConfigs[index]);
    const size_t next = index + 1;
    // The arrow is hidden at the end of a row and after the last thing: with 4 columns and 6
    // things, at indexes 3 and 5. The max avoids a remainder by zero.
    if (next == page.itemConfigs.size() || next % size_t(std::max(rows.columns, 1)) == 0) thing.HideNextPointer();
}

void ShowThings(const DiscoveryUiConfig& page, LayoutGroup& rows, const Template& look) {
    for (GameObject* old : rows.object.Children()) old->DestroyNow();
    for (size_t i = 0; i < page.itemConfigs.size(); ++i) ShowThing(page, i, rows, look);
}

}  // namespace com::brenk::merge_game

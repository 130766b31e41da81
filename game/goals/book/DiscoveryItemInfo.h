#pragma once

#include "game/board/discovery/ItemInBook.h"
#include "game/goals/book/BoxEffect.h"
#include "game/presentation/effects/ClaimedOnce.h"

namespace com::brenk::merge_game {

// A thing on a page: the shadow of one that sleeps, a present for one that was made, or the thing itself.
class DiscoveryItemInfo : public ItemInBook, public ClaimedOnce {
public:
    void SetItemInfoUI(const DiscoveryUiItemConfig& item);
    void HideNextPointer() { nextPointer->SetActive(false); }

    void OnItemClick();  // takes the present
    bool DoesPresentWait() const override;

    FIELDS_OF(ItemInBook, giftBox, sleepingColor, shine)
    OPERATIONS(OnItemClick)

private:
    void ShowThing(bool isAwake);
    UnlockRewardsConfig Present() const override { return {.coins = uiItemConfig.Coins()}; }
    void RememberClaim() override;

    Ref<BoxEffect> giftBox;
    Color sleepingColor = Color::White;  // of the shadow
    Ref<GameObject> shine;               // behind the last one of a chain
    DiscoveryUiItemConfig uiItemConfig;
};

// One of the things of a page, or all of them, in rows.
void ShowThing(const DiscoveryUiConfig& page, size_t index, LayoutGroup& rows, const Template& look);
void ShowThings(const DiscoveryUiConfig& page, LayoutGroup& rows, const Template& look);

}  // namespace com::brenk::merge_game

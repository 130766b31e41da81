#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/shop/baskets/ProgressionBundleIAPManager.h"

namespace com::brenk::merge_game {

// An item in a basket and how many there are, or a theme to choose.
class ProgressionBundleSlotItem : public Component {
public:
    void Init(const BundleSlotItemConfig& config, int newId);
    void OnItemClick();

    const BundleSlotItemConfig& Shown() const { return shown; }

    FIELDS_OF(Component, icon, label)
    OPERATIONS(OnItemClick)

private:
    BundleSlotItemConfig shown;
    int id = 0;
    Ref<Image> icon;
    Ref<Label> label;
};

// One basket. How often it can still be had is remembered by the name of its object, whatever the theme.
class ProgressionBundleSlot : public Component {
public:
    void UpdateSlotData(const BundleSlotConfig& config);
    void ResetSlot(const BundleSlotConfig& config);  // it can be had as often as at first
    void OnIAPBUttonClick();

    int SlotID() const { return slotID; }
    int SlotBuyLimit() const;

    FIELDS_OF(Component, slotID, slotItem, slotItems, limitText, claimButton, buyButton, soldOut)
    OPERATIONS(OnIAPBUttonClick)

private:
    void OnBuySuccess();
    void SetButtonActiveStatus();
    void SetSlotBuyLimit(int limit);

    int slotID = 0;
    BundleSlotConfig thisSlotConfig;
    Template slotItem;
    Ref<GameObject> slotItems;
    Ref<Label> limitText;
    Ref<GameObject> claimButton;  // of a free one
    Ref<PriceButton> buyButton;
    Ref<GameObject> soldOut;
};

}  // namespace com::brenk::merge_game

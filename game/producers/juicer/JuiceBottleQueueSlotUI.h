#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

class JuicerItem;

enum class SlotBuyType { Free, Coin, Gem, Iap };

// How a place for one more juice is bought, and for how much.
struct JuicerSlotData {
    SlotBuyType slotBuyType = SlotBuyType::Free;
    int coin = 0;
    int gem = 0;
    std::string juiceSlotIAPId;  // of the store
    FIELDS(slotBuyType, coin, gem, juiceSlotIAPId)
};

// A place where a juice waits for its turn, or that can be bought.
class JuiceBottleQueueSlotUI : public Component {
public:
    void SetSlot(JuicerItem& juicer, int slotNumber);
    void OnCoinButtonClick();
    void OnGemButtonClick();
    void OnIapButtonClick();

    FIELDS_OF(Component, juicerSlotData, recipeImage, lockImage, coinButton, gemButton, iapButton, emptyText)
    OPERATIONS(OnCoinButtonClick, OnGemButtonClick, OnIapButtonClick)

private:
    void SetQueuedItemSlot();
    void SetLockSlot();
    void Offer(Counted in, int price);
    void Grant();
    void OnFailed(std::string productId);

    JuicerSlotData juicerSlotData;
    Ref<Image> recipeImage;
    Ref<GameObject> lockImage;
    Ref<PriceButton> coinButton;
    Ref<PriceButton> gemButton;
    Ref<BuyButton> iapButton;
    Ref<GameObject> emptyText;
    Ref<JuicerItem> juicerItem;
    int id = 0;  // from 0 on; the juice that is being pressed needs none
};

}  // namespace com::brenk::merge_game

#pragma once

#include "game/board/rewards/OpenChestPopup.h"
#include "game/core/ui/PriceButton.h"
#include "game/producers/items/ChestItem.h"

namespace com::brenk::merge_game {

// A chest that opens for a film, for gems or for coins.
class AdChestItem : public ChestItem {
public:
    bool canShowAd = true;
    int gemsToOpenChest = 0;  // 0: not for gems
    int coinsToOpenChest = 0;

    FIELDS_OF(ChestItem, canShowAd, gemsToOpenChest, coinsToOpenChest)

private:
    bool MayOpen() const override { return true; }
    void Ask() override;
};

// Asks what the player would like to open it for.
class AdChestOpenView : public OpenChestPopup {
public:
    using OpenChestPopup::Show;
    void Show(AdChestItem& newChest, Callback onOpen);
    void OnAdButtonClick();
    void OnGemsButtonClick() { Buy(Counted::Gems, chest->gemsToOpenChest, "AdChestWithGem"); }
    void OnCoinsButtonClick() { Buy(Counted::Coins, chest->coinsToOpenChest, "AdChestWithCoin"); }

    FIELDS_OF(OpenChestPopup, adButton, gemButton, coinButton)
    OPERATIONS(OnAdButtonClick, OnGemsButtonClick, OnCoinsButtonClick)

private:
    void OnAdShown(bool isWatched);
    void Buy(Counted in, int price, const std::string& how);

    Ref<GameObject> adButton;
    Ref<PriceButton> gemButton, coinButton;
    Ref<AdChestItem> chest;
};

}  // namespace com::brenk::merge_game

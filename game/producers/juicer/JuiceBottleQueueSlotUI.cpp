#include "game/producers/juicer/JuiceBottleQueueSlotUI.h"

#include "game/core/popups/MessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/Extension.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/producers/juicer/JuicerItem.h"
#include "game/producers/juicer/JuicerView.h"
#include "game/shop/store/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(JuiceBottleQueueSlotUI)

void JuiceBottleQueueSlotUI::SetSlot(JuicerItem& juicer, int slotNumber) {
    juicerItem = juicer;
    id = slotNumber;
    const bool isOpen = id < juicer.NumberOfSlot() - 1;
    const auto isFor = [&](SlotBuyType type) { return !isOpen && juicerSlotData.slotBuyType == type; };
    lockImage->SetActive(!isOpen);
    coinButton->object.SetActive(isFor(SlotBuyType::Coin));
    gemButton->object.SetActive(isFor(SlotBuyType::Gem));
    iapButton->SetActive(isFor(SlotBuyType::Iap));
    // What only the store sells isn't seen where there is no store.
    object.SetActive(!isFor(SlotBuyType::Iap) || IAPManager::Instance);
    isOpen ? SetQueuedItemSlot() : SetLockSlot();
}

void JuiceBottleQueueSlotUI::SetQueuedItemSlot() {
    const Recipe juice = juicerItem->GetQueueSlotFromId(id);
    recipeImage->object.SetActive(bool(juice));
    emptyText->SetActive(!juice);
    if (juice) recipeImage->picture = juice->Render();
}

void JuiceBottleQueueSlotUI::SetLockSlot() {
    recipeImage->object.SetActive(false);
    emptyText->SetActive(false);
    coinButton->Ask(Counted::Coins, juicerSlotData.coin);
    gemButton->Ask(Counted::Gems, juicerSlotData.gem);
    if (iapButton->IsActive() && IAPManager::Instance)
        iapButtonText->text =
            Extension::GetIapPriceText(IAPManager::Instance->GetLocalPrice(juicerSlotData.juiceSlotIAPId));
}

// --- Buying it ---

void JuiceBottleQueueSlotUI::OnCoinButtonClick() { Offer(Counted::Coins, juicerSlotData.coin); }
void JuiceBottleQueueSlotUI::OnGemButtonClick() { Offer(Counted::Gems, juicerSlotData.gem); }

void JuiceBottleQueueSlotUI::Offer(Counted in, int price) {
    auto* question = GameplayUIManager::Find<MessageView>();
    if (!question) return;
    const auto buy = [=, this] { CurrencyOf(in).Add(-price, {this, &JuiceBottleQueueSlotUI::Grant}); };
    question->Show("Confirm buy", "Do you want to purchase this extra slot for juicer", true,
                   {{ButtonType::RedButton, "Cancel"}, {ButtonType::BlueButton, Text(IconOf(in), price), {this, buy}}});
}

void JuiceBottleQueueSlotUI::Grant() {
    if (juicerItem) juicerItem->AddPurchasedQueueSlot(1);
}

// The juicer grows also when its window has gone by then.
void JuiceBottleQueueSlotUI::OnIapButtonClick() {
    if (!juicerItem) return;
    auto* juicer = juicerItem.Get();
    const auto grant = [juicer](const std::string&) { juicer->AddPurchasedQueueSlot(1); };
    Tell(&IAPManager::PurchaseProduct, juicerSlotData.juiceSlotIAPId, {juicer, grant},
         {this, &JuiceBottleQueueSlotUI::OnFailed});
}

void JuiceBottleQueueSlotUI::OnFailed(std::string) { object.NeedAbove<JuicerView>().Hide(); }

}  // namespace com::brenk::merge_game

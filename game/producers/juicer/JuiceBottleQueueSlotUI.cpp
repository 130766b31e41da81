/*
 * Shows one waiting place of the juicer: a queued juice, an empty place, or a locked one with its
 * price. SetSlot picks the state from the number of places the juicer has. Coins and gems go
 * through a question and then Grant, while a store purchase carries a JuicerPlace that finds the
 * juicer again by itself. Both ways end in AddPurchasedQueueSlot.
 */
#include "game/producers/juicer/JuiceBottleQueueSlotUI.h"

#include "game/board/cells/Area.h"
#include "game/core/popups/MessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/producers/juicer/JuicerItem.h"
#include "game/producers/juicer/JuicerView.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(JuiceBottleQueueSlotUI)

namespace {

// One more place in the juicer of a cell, or in another one if that has been moved meanwhile.
class JuicerPlace : public PaidGrant {
public:
    JuicerPlace() = default;
    // Keeps the ids of area and cell instead of a pointer, so that the grant doesn't depend on the
    // juicer object that was there when the purchase began.
    explicit JuicerPlace(const BaseCell& cell) : areaId(cell.MyArea().AreaId()), cellId(cell.CellId()) {}

    bool Give() const override {
        const auto stands = [this](JuicerItem* juicer) {
            const BaseCell& cell = juicer->MyCell();
            return cell.MyArea().AreaId() == areaId && cell.CellId() == cellId;
        };
        const auto juicers = Scenes::All<JuicerItem>();
        // With no juicer in the scenes nothing can be given, and false says so.
        if (juicers.empty()) return false;
        const auto found = std::ranges::find_if(juicers, stands);
        (found == juicers.end() ? juicers.front() : *found)->AddPurchasedQueueSlot(1);
        return true;
    }

    FIELDS(areaId, cellId)

private:
    int areaId = 0;
    int cellId = 0;
};
REGISTER_KIND(JuicerPlace, PaidGrant)

}  // namespace

// Whatever is paid opens the next place, so only that one has a price.
void JuiceBottleQueueSlotUI::SetSlot(JuicerItem& juicer, int slotNumber) {
    juicerItem = juicer;
    id = slotNumber;
    // One place belongs to the juice that is being pressed and has no slot here. With 3 places,
    // `open` is 2: ids 0 and 1 are open, id 2 may show a price, and id 3 is locked without one.
    const int open = juicer.NumberOfSlot() - 1;
    const bool isOpen = id < open;
    const auto isFor = [&](SlotBuyType type) { return id == open && juicerSlotData.slotBuyType == type; };
    lockImage->SetActive(!isOpen);
    coinButton->object.SetActive(isFor(SlotBuyType::Coin));
    gemButton->object.SetActive(isFor(SlotBuyType::Gem));
    iapButton->object.SetActive(isFor(SlotBuyType::Iap));
    // A place that only the store sells isn't seen where there is no store.
    object.SetActive(isOpen || juicerSlotData.slotBuyType != SlotBuyType::Iap || IAPManager::Instance);
    isOpen ? SetQueuedItemSlot() : SetLockSlot();
}

void JuiceBottleQueueSlotUI::SetQueuedItemSlot() {
    // Null means that fewer juices wait than there are places, so the empty text is shown instead.
    const Recipe juice = juicerItem->GetQueueSlotFromId(id);
    recipeImage->object.SetActive(bool(juice));
    emptyText->SetActive(!juice);
    if (juice) recipeImage->picture = juice->Render();
}

void JuiceBottleQueueSlotUI::SetLockSlot() {
    recipeImage->object.SetActive(false);
    emptyText->SetActive(false);
    // All three get their price, whichever is visible; SetSlot has already shown at most one of
    // them, and none for a Free place.
    coinButton->Ask(Counted::Coins, juicerSlotData.coin);
    gemButton->Ask(Counted::Gems, juicerSlotData.gem);
    iapButton->Sell(juicerSlotData.juiceSlotIAPId);
}

// --- Buying it ---

void JuiceBottleQueueSlotUI::OnCoinButtonClick() { Offer(Counted::Coins, juicerSlotData.coin); }
void JuiceBottleQueueSlotUI::OnGemButtonClick() { Offer(Counted::Gems, juicerSlotData.gem); }

void JuiceBottleQueueSlotUI::Offer(Counted in, int price) {
    auto* question = GameplayUIManager::Find<MessageView>();
    if (!question) return;
    // Currency and price are copied, because the button is pressed after Offer has returned. The
    // place is added by Grant, which Add gets as its callback, and not here.
    const auto buy = [=, this] { CurrencyOf(in).Add(-price, {this, &JuiceBottleQueueSlotUI::Grant}); };
    question->Show("Confirm buy", "Do you want to purchase this extra slot for juicer", true,
                   {{ButtonType::RedButton, "Cancel"}, {ButtonType::BlueButton, Text(IconOf(in), price), {this, buy}}});
}

void JuiceBottleQueueSlotUI::Grant() {
    // The juicer saves its cell and refreshes the view itself, so nothing is redrawn here.
    if (juicerItem) juicerItem->AddPurchasedQueueSlot(1);
}

void JuiceBottleQueueSlotUI::OnIapButtonClick() {
    if (!juicerItem) return;
    // The place travels with the purchase as a PaidGrant and needs nothing from this slot; only a
    // failure is reported back to it.
    Tell(&IAPManager::PurchaseProduct, juicerSlotData.juiceSlotIAPId,
         std::make_shared<JuicerPlace>(juicerItem->MyCell()), {this, &JuiceBottleQueueSlotUI::OnFailed});
}

void JuiceBottleQueueSlotUI::OnFailed(std::string) { object.NeedAbove<JuicerView>().Hide(); }

}  // namespace com::brenk::merge_game

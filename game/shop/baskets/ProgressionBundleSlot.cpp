/*
 * Fills a basket with its items, shows whether it can still be had, and carries out the purchase.
 * UpdateSlotData changes only what is shown, while ResetSlot also puts the remaining count back to
 * the limit. A tap reaches OnBuySuccess directly for a free basket and by way of the gem payment
 * for others; there the count goes down and the items go to the window.
 */
#include "game/shop/baskets/ProgressionBundleSlot.h"

#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/shop/baskets/ProgressionBundleIAPView.h"

namespace com::brenk::merge_game {

REGISTER(ProgressionBundleSlotItem)
REGISTER(ProgressionBundleSlot)

void ProgressionBundleSlotItem::Init(const BundleSlotItemConfig& config, int newId) {
    const RewardConfig thing = DecorationManager::OfUse({config.itemID, config.itemLevel});
    // Keeps what OfUse returned, not the configured item, so that the picture and the thing given
    // after a purchase agree.
    shown = {config.name, thing.itemID, thing.level, config.itemAmount};
    id = newId;
    icon->picture = thing.GetRewardSprite();
    // An amount of 5 reads x5; with 0 the translated name stands there.
    label->text = config.itemAmount > 0 ? Text("x", config.itemAmount) : MergeLocalization::GetTranslate(config.name);
}

void ProgressionBundleSlotItem::OnItemClick() { object.NeedAbove<ProgressionBundleIAPView>().ChooseTheme(id); }

// --- A basket ---

void ProgressionBundleSlot::UpdateSlotData(const BundleSlotConfig& config) {
    thisSlotConfig = config;
    for (auto* old : slotItems->GetAllBelow<ProgressionBundleSlotItem>()) {
        // Hidden as well as destroyed: OnBuySuccess gives whatever items are active, and an old
        // one that still existed would be given too.
        old->object.SetActive(false);
        old->object.Destroy();
    }
    for (const BundleSlotItemConfig& item : config.slotItemData)
        slotItem.Copy(slotItems.Get()).Need<ProgressionBundleSlotItem>().Init(item, slotID);
    SetButtonActiveStatus();
}

void ProgressionBundleSlot::ResetSlot(const BundleSlotConfig& config) {
    // The count comes first, because UpdateSlotData ends by setting the buttons from it.
    SetSlotBuyLimit(config.limit);
    UpdateSlotData(config);
}

void ProgressionBundleSlot::SetButtonActiveStatus() {
    const int left = SlotBuyLimit();
    limitText->text = Text(MergeLocalization::GetTranslate("Limit - "), left);
    limitText->object.SetActive(left > 0);
    claimButton->SetActive(left > 0 && thisSlotConfig.isFreeClaim);
    buyButton->object.SetActive(left > 0 && !thisSlotConfig.isFreeClaim);
    buyButton->Ask(Counted::Gems, thisSlotConfig.costAmount);
    soldOut->SetActive(left <= 0);
}

int ProgressionBundleSlot::SlotBuyLimit() const {
    const auto* baskets = ProgressionBundleIAPManager::Instance.Get();
    // Until a count is saved, the limit from theme 0 serves; without the manager it is 0, and the
    // basket shows as sold out.
    return PlayerPrefbsHelper::GetInt(object.name + "slotLimit", baskets ? baskets->Basket(0, slotID).limit : 0);
}

void ProgressionBundleSlot::SetSlotBuyLimit(int limit) { PlayerPrefbsHelper::SetInt(object.name + "slotLimit", limit); }

// --- Buying it ---

void ProgressionBundleSlot::OnIAPBUttonClick() {
    if (SlotBuyLimit() <= 0) return;
    if (thisSlotConfig.isFreeClaim) return OnBuySuccess();
    // The count isn't lowered here but in OnBuySuccess, which goes along as the callback of the
    // payment.
    DataManager::Gems().Add(-thisSlotConfig.costAmount, {this, &ProgressionBundleSlot::OnBuySuccess});
}

void ProgressionBundleSlot::OnBuySuccess() {
    SetSlotBuyLimit(SlotBuyLimit() - 1);
    auto& window = object.NeedAbove<ProgressionBundleIAPView>();
    for (auto* item : slotItems->GetAllActiveBelow<ProgressionBundleSlotItem>()) window.AddRewardToBubble(*item);
    SetButtonActiveStatus();
}

}  // namespace com::brenk::merge_game

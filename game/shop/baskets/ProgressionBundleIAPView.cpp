/*
 * Runs the window of themed baskets, which are packed anew when a saved countdown is over. Opening
 * it shows theme 0 and starts PackAnew, which goes on until the window closes; if the time runs
 * out in between, the packing waits for the next opening. Choosing a theme redraws the slots but
 * leaves their remaining counts alone. What is bought comes back from the slots into a bubble,
 * which leaves when the window closes.
 */
#include "game/shop/baskets/ProgressionBundleIAPView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(ProgressionBundleItemSelectionPopup)
REGISTER(ProgressionBundleIAPView)

namespace {

constexpr const char* kEnd = "BasketsEnd";

Countdown End() { return DataManager::Instance->GetOtherData<Countdown>(kEnd).value_or(Countdown()); }

}  // namespace

void ProgressionBundleItemSelectionPopup::GenerateItems() {
    themes->Clear();
    int id = 0;
    // The id is the theme's place in the list, and a tap gives it back to ChooseTheme.
    for (const auto& theme : ProgressionBundleIAPManager::Instance->SelectionItemData())
        themes->Add<ProgressionBundleSlotItem>().Init(theme, id++);
}

// --- The window ---

void ProgressionBundleIAPView::OnShowStart() {
    BaseView::OnShowStart();
    themePicker->HidePopup();
    // Sets selectionId before PackAnew starts, since ResetIAPOffer fills the slots by it.
    SwapBundle(0);
    packing.Restart(PackAnew());
}

void ProgressionBundleIAPView::OnHideStart() {
    BaseView::OnHideStart();
    packing.Stop();
    visitBubble->Leave();
}

// When their time is over, the baskets are packed anew: each can be had as often as at first.
Routine ProgressionBundleIAPView::PackAnew() {
    for (;;) {
        Countdown end = End();
        if (end.IsOver()) {
            ResetIAPOffer();
            end.Begin(ProgressionBundleIAPManager::Instance->OfferDuration());
            DataManager::Instance->SaveOtherData(kEnd, end);
        }
        timer->ShowUntil(end);
        co_await Until([end] { return end.IsOver(); });
    }
}

void ProgressionBundleIAPView::ResetIAPOffer() {
    for (auto& slot : slots)
        slot->ResetSlot(ProgressionBundleIAPManager::Instance->Basket(selectionId, slot->SlotID()));
}

// The green tick on the sign: the free basket wasn't fetched yet.
int ProgressionBundleIAPView::PresentCount() const {
    const auto* baskets = ProgressionBundleIAPManager::Instance.Get();
    if (!baskets) return 0;
    return int(std::ranges::count_if(slots, [&](const auto& slot) {
        // Asks theme 0, whichever is shown. Once the time is over, a basket with nothing left
        // counts as well, because opening the window will pack it anew.
        return baskets->Basket(0, slot->SlotID()).isFreeClaim && (End().IsOver() || slot->SlotBuyLimit() > 0);
    }));
}

// --- Themes ---

void ProgressionBundleIAPView::SwapBundle(int targetBundleId) {
    const auto& baskets = *ProgressionBundleIAPManager::Instance;
    const auto& themes = baskets.SelectionItemData();
    // With three themes, 2 + 1 gives 3, which is past the end and becomes 0; a negative id ends
    // there too.
    selectionId = size_t(targetBundleId) < themes.size() ? targetBundleId : 0;
    if (themes.empty()) return;
    const BundleSlotItemConfig& theme = themes[size_t(selectionId)];
    themeText->text = MergeLocalization::GetTranslate(theme.name);
    themeIcon->picture = ResourceManager::Instance->GetItemRender(theme.itemID, theme.itemLevel);
    for (auto& slot : slots) slot->UpdateSlotData(baskets.Basket(selectionId, slot->SlotID()));
}

void ProgressionBundleIAPView::ChooseTheme(int theme) {
    SwapBundle(theme);
    themePicker->HidePopup();
}

// --- What was bought ---

void ProgressionBundleIAPView::AddRewardToBubble(const ProgressionBundleSlotItem& item) {
    const BundleSlotItemConfig& bought = item.Shown();
    // One entry for each piece: an amount of 3 puts the same item and level into the bubble three
    // times.
    visitBubble->Add(Rewards(size_t(bought.itemAmount), {bought.itemID, bought.itemLevel}), item);
}

}  // namespace com::brenk::merge_game

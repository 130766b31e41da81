/*
 * Opens the gem shop, makes a card for each pack and lets the shopkeeper speak. Cards are made
 * once and kept, but each opening writes their texts anew and plays their entrance.
 */
#include "game/shop/gems/GemsShopView.h"

#include "game/core/currencies/Counted.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/market/Shopkeeper.h"

namespace com::brenk::merge_game {

REGISTER(GemsShopView)

void GemsShopView::Show(int missing) {
    Show();
    // Said after Show, because OnShowStart has the keeper say the greeting and this line should
    // replace it.
    if (missing > 0) keeper->Say(missing == 1 ? "Gem missing" : "Gems missing", "Hungry", Grouped(missing));
}

void GemsShopView::OnShowStart() {
    BaseView::OnShowStart();
    keeper->Say("Agatha", "Happy");
    Tell(&IAPManager::RegisterOnPurchase, {this, &GemsShopView::OnPurchase});
    // If no cards could be made at an earlier opening, this tries again.
    if (cards.empty()) MakeCards();
    for (auto& card : cards) card->ShowPack();
    cardAnimation->ShowAnimation({});
}

void GemsShopView::OnPurchase(const std::string&) {
    if (IsActive()) keeper->Say("Agatha", "Happy");  // no longer what was missing
}

void GemsShopView::MakeCards() {
    const auto* shop = ShopManager::Instance.Get();
    if (!shop) return;
    float delay = 0;
    for (const GemShopConfig& pack : shop->GetShopConfig()) {
        GameObject& made = pack.isBigSlot ? bigCard.Copy(bigParent.Get()) : smallCard.Copy(smallParent.Get());
        auto& card = made.Need<GemsShopSlotView>();
        card.Init(pack);
        // The delay grows before it is used, so the cards start at 0.05, 0.10, 0.15 seconds and so
        // on.
        cardAnimation->runTimelistUIAnimationViewData.push_back({card.GetCardAnimation(), delay += 0.05f});
        cards.push_back(card);
    }
    cardAnimation->AddToStaticList();
}

}  // namespace com::brenk::merge_game

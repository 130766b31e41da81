#include "game/shop/gems/GemsShopView.h"

#include "game/core/currencies/Counted.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(GemsShopView)

void GemsShopView::Show(int missing) {
    Show();
    if (missing <= 0) return;
    words->SetTerm("Gems missing");
    words->SetParameter(0, Grouped(missing));
}

void GemsShopView::OnShowStart() {
    BaseView::OnShowStart();
    words->SetTerm("Agatha");
    if (cards.empty()) MakeCards();
    cardAnimation->ShowAnimation({});
}

void GemsShopView::MakeCards() {
    const auto* shop = ShopManager::Instance.Get();
    if (!shop) return;
    float delay = 0;
    for (const GemShopConfig& pack : shop->GetShopConfig()) {
        GameObject& made = pack.isBigSlot ? bigCard.Copy(bigParent.Get()) : smallCard.Copy(smallParent.Get());
        auto& card = made.Need<GemsShopSlotView>();
        card.Init(pack);
        cardAnimation->runTimelistUIAnimationViewData.push_back({card.GetCardAnimation(), delay += 0.05f});
        cards.push_back(card);
    }
    cardAnimation->AddToStaticList();
}

}  // namespace com::brenk::merge_game
